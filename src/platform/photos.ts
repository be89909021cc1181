import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';
import { Platform } from 'react-native';

/** A photo as the camera or the library hands it over. */
export type RawPhoto = { uri: string; width: number; height: number };

/** A photo made ready for an upload. */
export type Picture = {
  uri: string;
  path: string;
  name: string;
  size: number;
  width: number;
  height: number;
};

export type Photos = {
  /** Null when the person cancelled; rejects on a failure. */
  takePhoto(): Promise<RawPhoto | null>;
  /** Only Android has any: the last photo, when memory was short and the app ended behind the camera. */
  getLostPhoto(): Promise<RawPhoto | null>;
  /** In the order picked; empty when the person cancelled. */
  pickPhotos(limit: number): Promise<RawPhoto[]>;
  /** A JPEG that fits inside the width and height, proportions kept. */
  scalePhoto(photo: RawPhoto, width: number, height: number): Promise<Picture>;
  cameraPermission: { get(): Promise<boolean>; request(): Promise<boolean> };
};

const raw = ({ uri, width, height }: ImagePicker.ImagePickerAsset): RawPhoto => ({
  uri,
  width,
  height,
});

export const photos: Photos = {
  async takePhoto() {
    // The camera of an iPhone refuses without asking; on Android the caller has asked already.
    if (Platform.OS === 'ios') await photos.cameraPermission.request();
    const result = await ImagePicker.launchCameraAsync({ mediaTypes: 'images', quality: 1 });
    return result.canceled ? null : raw(result.assets[0]);
  },

  async getLostPhoto() {
    const result = await ImagePicker.getPendingResultAsync();
    return result && 'assets' in result && result.assets ? raw(result.assets[0]) : null;
  },

  async pickPhotos(limit) {
    const result = await ImagePicker.launchImageLibraryAsync({
      mediaTypes: 'images',
      quality: 1,
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
      orderedSelection: true,
    });
    return result.canceled ? [] : result.assets.slice(0, limit).map(raw);
  },

  async scalePhoto(photo, width, height) {
    // The bounds apply while the photo is read, so the full picture never fills the memory.
    const bounds = { maxWidth: width, maxHeight: height };
    const image = await ImageManipulator.manipulate(photo.uri, bounds).renderAsync();
    const saved = await image.saveAsync({ compress: 0.5, format: SaveFormat.JPEG });
    const file = new File(saved.uri);
    return {
      uri: saved.uri,
      path: decodeURIComponent(saved.uri.replace('file://', '')),
      name: file.name,
      size: file.size ?? 0,
      width: saved.width,
      height: saved.height,
    };
  },

  cameraPermission: {
    get: async () => (await ImagePicker.getCameraPermissionsAsync()).granted,
    request: async () => (await ImagePicker.requestCameraPermissionsAsync()).granted,
  },
};
