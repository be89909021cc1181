import { photos } from './photos';

/** A browser opens no settings, but it may ask again. */
export async function openCameraSettings(): Promise<void> {
  await photos.cameraPermission.request();
}
