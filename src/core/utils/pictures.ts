import { PermissionsAndroid, Platform } from 'react-native';
import { showMessage } from '@/core/flashMessage';
import { NavigationService } from '@/core/navigation';
import { DeviceStorageKeys } from '@/core/session/sessionKeys';
import { photos, type Picture } from '@/platform/photos';
import { storage } from '@/platform/storage';
import { NOTIFICATIONS } from './notifications';
import { inPhoneWindow } from './phoneWindow';

/** A photo of a form: one from the phone, or the name under which the server has stored it. */
export type FormPhoto = string | { uri: string; name?: string };

const warn = () => showMessage({ message: NOTIFICATIONS.WARNING, type: 'warning' });
const tellRefused = () =>
  showMessage({ message: 'Please allow the camera in your phone’s settings.', type: 'warning' });

/**
 * Picks up to `limit` photos and hands them back scaled, in the order picked. Some come from a cloud, long
 * after they were chosen: forms take `PhotoSheet`, or `useAwaiting`.
 */
export async function launchImageLibrary(
  width: number,
  height: number,
  callback: (pictures: Picture[]) => void,
  limit = 1,
): Promise<void> {
  let pictures: Picture[];
  try {
    const picked = await inPhoneWindow(() => photos.pickPhotos(limit));
    pictures = await Promise.all(picked.map((photo) => photos.scalePhoto(photo, width, height)));
  } catch {
    return warn();
  }
  if (pictures.length > 0) callback(pictures);
}

/** Takes one photo and hands it back scaled. `of` tells apart what has photos of its own on a page. */
export async function launchCamera(
  width: number,
  height: number,
  callback: (picture: Picture) => void,
  of: string | number = '',
): Promise<void> {
  // An iPhone's camera would refuse without a question.
  const isAllowed =
    Platform.OS === 'ios'
      ? await photos.cameraPermission.request().catch(() => true)
      : await requestCameraPermission();
  if (isAllowed === false) return tellRefused();
  let picture: Picture | null;
  try {
    await rememberPlace(of).catch(() => {});
    const photo = await inPhoneWindow(photos.takePhoto);
    void storage.removeItem(DeviceStorageKeys.CAMERA_SCREEN).catch(() => {});
    picture = photo && (await photos.scalePhoto(photo, width, height));
  } catch {
    return warn();
  }
  if (picture) callback(picture);
}

const placeOf = (of: string | number) => `${NavigationService.topPlace()} ${of}`;

const rememberPlace = async (of: string | number) => {
  if (Platform.OS !== 'android') return;
  const opened = { place: placeOf(of), time: Date.now() };
  await storage.setItem(DeviceStorageKeys.CAMERA_SCREEN, JSON.stringify(opened));
};

/**
 * When memory is short, Android ends the app behind the camera. The form that wanted the photo gets
 * it when it is opened again. Tells whether there was one; see `useLostPhoto`.
 */
export async function recoverPhoto(
  width: number,
  height: number,
  callback: (picture: Picture) => void,
  of: string | number = '',
): Promise<boolean> {
  if (Platform.OS !== 'android') return false;
  const opened = await storage
    .getItem(DeviceStorageKeys.CAMERA_SCREEN)
    .then((text) => JSON.parse(text ?? '{}'))
    .catch(() => ({}));
  if (opened.place !== placeOf(of)) return false;
  try {
    await storage.removeItem(DeviceStorageKeys.CAMERA_SCREEN);
    const photo = await photos.getLostPhoto(opened.time);
    if (photo) callback(await photos.scalePhoto(photo, width, height));
    return photo !== null;
  } catch {
    warn();
    return false;
  }
}

/** Android is asked with a reason. Without an answer the camera asks by itself. */
export async function requestCameraPermission(): Promise<boolean | undefined> {
  if (Platform.OS !== 'android') return;
  try {
    const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.CAMERA, {
      title: 'App Camera Permission',
      message: 'App needs access to your camera ',
      buttonNeutral: 'Ask Me Later',
      buttonNegative: 'Cancel',
      buttonPositive: 'OK',
    });
    return answer === PermissionsAndroid.RESULTS.GRANTED;
  } catch {
    warn();
  }
}
