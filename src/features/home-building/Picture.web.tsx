import { use, type CSSProperties } from 'react';
import type { PictureProps } from './Picture';
import { PicturesWait } from './picturesWait';

export function Picture({ uri }: PictureProps) {
  if (use(PicturesWait) || !uri) return null;
  return <img src={uri} alt="" loading="lazy" draggable={false} style={filled} />;
}

const filled: CSSProperties = {
  position: 'absolute',
  width: '100%',
  height: '100%',
  objectFit: 'cover',
};
