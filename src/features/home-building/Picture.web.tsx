import type { CSSProperties } from 'react';
import type { PictureProps } from './Picture';

/** Pictures that are out of sight load when they are scrolled near. */
export const Picture = ({ uri }: PictureProps) =>
  uri ? <img src={uri} alt="" loading="lazy" draggable={false} style={filled} /> : null;

const filled: CSSProperties = {
  position: 'absolute',
  width: '100%',
  height: '100%',
  objectFit: 'cover',
};
