import type { Photos } from './photos';

const missing = () => Promise.reject(new Error('No camera here'));

export const photos: Photos = {
  takePhoto: missing,
  pickPhotos: missing,
  scalePhoto: missing,
  cameraPermission: { get: async () => false, request: async () => false },
};
export const { takePhoto, pickPhotos, scalePhoto, cameraPermission } = photos;
