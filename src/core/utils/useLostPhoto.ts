import { useEffect, useEffectEvent } from 'react';
import type { Picture } from '@/platform/photos';
import { recoverPhoto } from './pictures';

type Wanted = {
  width: number;
  height: number;
  onPhoto: (photo: Picture) => void;
  /** As `launchCamera` was given it. */
  of?: string | number;
  /** When no photo was lost. */
  otherwise?: () => void;
};

/** For whatever opens the camera: gets the photo behind which Android has ended the app. */
export function useLostPhoto({ width, height, onPhoto, of, otherwise }: Wanted) {
  const recover = useEffectEvent(async () => {
    if (!(await recoverPhoto(width, height, onPhoto, of))) otherwise?.();
  });
  useEffect(() => void recover(), []);
}
