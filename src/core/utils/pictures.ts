import { PermissionsAndroid, Platform } from 'react-native';
import { showMessage } from '@/core/flashMessage';
import { photos, type Picture } from '@/platform/photos';
import { NOTIFICATIONS } from './notifications';

/** A photo of a form: one from the phone, or the name under which the server has stored it. */
export type FormPhoto = string | { uri: string; name?: string };

const warn = () => showMessage({ message: NOTIFICATIONS.WARNING, type: 'warning' });

/** Picks up to `limit` photos and hands them back scaled, in the order picked. */
export async function launchImageLibrary(
  width: number,
  height: number,
  callback: (pictures: Picture[]) => void,
  limit = 1,
): Promise<void> {
  let pictures: Picture[];
  try {
    const picked = await photos.pickPhotos(limit);
    pictures = await Promise.all(picked.map((photo) => photos.scalePhoto(photo, width, height)));
  } catch {
    return warn();
  }
  if (pictures.length > 0) callback(pictures);
}

/** Takes one photo and hands it back scaled. */
export async function launchCamera(
  width: number,
  height: number,
  callback: (picture: Picture) => void,
): Promise<void> {
  await requestCameraPermission();
  let picture: Picture | null;
  try {
    const photo = await photos.takePhoto();
    picture = photo && (await photos.scalePhoto(photo, width, height));
  } catch {
    return warn();
  }
  if (picture) callback(picture);
}

/** Only Android has to be asked ahead, with a reason; elsewhere the camera asks by itself. */
export async function requestCameraPermission(): Promise<true | undefined> {
  if (Platform.OS !== 'android') return;
  try {
    const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.CAMERA, {
      title: 'App Camera Permission',
      message: 'App needs access to your camera ',
      buttonNeutral: 'Ask Me Later',
      buttonNegative: 'Cancel',
      buttonPositive: 'OK',
    });
    if (answer === PermissionsAndroid.RESULTS.GRANTED) return true;
  } catch {
    warn();
  }
}
