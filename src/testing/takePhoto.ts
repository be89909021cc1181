import { File, Paths } from 'expo-file-system';
import { photos } from '@/platform/photos';

/** From now on the phone's camera takes this photo. `jest.restoreAllMocks` ends it. */
export function takePhoto(name = 'a.jpg') {
  const file = new File(Paths.cache, name);
  file.write('a photo');
  const photo = { uri: file.uri, path: file.uri, name, size: 7, width: 8, height: 6 };
  jest.spyOn(photos, 'takePhoto').mockResolvedValue(photo);
  jest.spyOn(photos, 'scalePhoto').mockResolvedValue(photo);
}
