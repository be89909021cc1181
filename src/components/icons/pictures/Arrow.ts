import { picture } from './picture';

export const Arrow = picture(
  'M10.27 4.51l-3.86 3.86a0.58 0.58 0 0 1-0.82 0l-3.86-3.86a0.58 0.58 0 0 1 0.82-0.82L6 7.14l3.45-3.45a0.58 0.58 0 0 1 0.82 0.82Z',
  12,
  12,
  '0 0 12 12',
);
