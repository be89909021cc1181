import { Directory, File, Paths } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';
import { filesIn, forgetFile, isFromEarlier, keptFiles } from './keptFiles';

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
  /**
   * Only Android has any: the photo for which the camera was opened at that time, when memory was short
   * and the app ended behind it.
   */
  getLostPhoto(since: number): Promise<RawPhoto | null>;
  /** In the order picked; empty when the person cancelled. */
  pickPhotos(limit: number): Promise<RawPhoto[]>;
  /** A JPEG that fits inside the width and height, proportions kept. The photo itself is gone then. */
  scalePhoto(photo: RawPhoto, width: number, height: number): Promise<Picture>;
  /** No photo or document that was chosen or taken until now stays on the phone. */
  forgetAll(): Promise<void>;
  cameraPermission: { get(): Promise<boolean>; request(): Promise<boolean> };
};

const raw = ({ uri, width, height }: ImagePicker.ImagePickerAsset): RawPhoto => ({
  uri,
  width,
  height,
});

/** Where the phone puts copies of what was chosen or taken, for this app alone. */
const getCopies = () =>
  ['ImagePicker', 'Camera', 'DocumentPicker'].flatMap((name) =>
    filesIn(new Directory(Paths.cache, name)),
  );

/** It has several megabytes. What doesn't lie with the app is the person's own, and stays. */
const forgetCopy = ({ uri }: Pick<RawPhoto, 'uri'>) => {
  if (uri.startsWith(Paths.cache.uri)) forgetFile(new File(uri));
};

export const photos: Photos = {
  async takePhoto() {
    // When the app was ended, it may have left behind what it was at.
    getCopies().filter(isFromEarlier).forEach(forgetFile);
    const result = await ImagePicker.launchCameraAsync({ mediaTypes: 'images', quality: 1 });
    return result.canceled ? null : raw(result.assets[0]);
  },

  async getLostPhoto(since) {
    const result = await ImagePicker.getPendingResultAsync();
    if (result && 'assets' in result && result.assets) return raw(result.assets[0]);
    // The library forgets it when Android has ended the whole app, but the camera has written its file.
    // Whoever took no photo has left an empty one.
    const timeOf = ({ modificationTime }: File) => modificationTime ?? 0;
    const [file] = filesIn(new Directory(Paths.cache, 'ImagePicker'))
      .filter((one) => timeOf(one) >= since && one.size > 0)
      .sort((one, other) => timeOf(other) - timeOf(one));
    return file ? { uri: file.uri, width: 0, height: 0 } : null;
  },

  async pickPhotos(limit) {
    const result = await ImagePicker.launchImageLibraryAsync({
      mediaTypes: 'images',
      quality: 1,
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
      orderedSelection: true,
    });
    if (result.canceled) return [];
    // Some phones let people choose more.
    result.assets.slice(limit).forEach(forgetCopy);
    return result.assets.slice(0, limit).map(raw);
  },

  async scalePhoto(photo, width, height) {
    try {
      // The bounds apply while the photo is read, so the full picture never fills the memory.
      const bounds = { maxWidth: width, maxHeight: height };
      const image = await ImageManipulator.manipulate(photo.uri, bounds).renderAsync();
      const saved = await image.saveAsync({ compress: 0.5, format: SaveFormat.JPEG });
      const file = new File(await keptFiles.keep(saved.uri));
      return {
        uri: file.uri,
        path: decodeURIComponent(file.uri.replace('file://', '')),
        name: file.name,
        size: file.size ?? 0,
        width: saved.width,
        height: saved.height,
      };
    } finally {
      forgetCopy(photo);
    }
  },

  async forgetAll() {
    await ImagePicker.getPendingResultAsync();
    getCopies().forEach(forgetFile);
    await keptFiles.forgetAll();
  },

  cameraPermission: {
    get: async () => (await ImagePicker.getCameraPermissionsAsync()).granted,
    request: async () => (await ImagePicker.requestCameraPermissionsAsync()).granted,
  },
};
