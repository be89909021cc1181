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
  /** In the order picked; empty when the person cancelled. */
  pickPhotos(limit: number): Promise<RawPhoto[]>;
  /** A JPEG that fits inside the width and height, proportions kept. */
  scalePhoto(photo: RawPhoto, width: number, height: number): Promise<Picture>;
  cameraPermission: { get(): Promise<boolean>; request(): Promise<boolean> };
};

const missing = () => Promise.reject(new Error('No camera here'));

export const photos: Photos = {
  takePhoto: missing,
  pickPhotos: missing,
  scalePhoto: missing,
  cameraPermission: { get: async () => false, request: async () => false },
};
export const { takePhoto, pickPhotos, scalePhoto, cameraPermission } = photos;
