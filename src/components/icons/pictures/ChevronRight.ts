import { picture } from './picture';

export const ChevronRight = picture(
  'M10.63 8.46l-4.29 4.29a0.64 0.64 0 0 1-0.91-0.91L9.27 8 5.43 4.16a0.64 0.64 0 1 1 0.91-0.91l4.29 4.29a0.64 0.64 0 0 1 0 0.92',
  16,
  16,
  '0 0 16 16',
);
