import { picture } from './picture';

export const Checkmark = picture(
  'M13.21 2.61l-7.91 7.9a0.74 0.74 0 0 1-1.05 0l-3.46-3.46a0.74 0.74 0 1 1 1.05-1.05L4.78 8.94 12.16 1.56a0.74 0.74 0 0 1 1.05 1.05Z',
  14,
  12,
  '0 0 14 12',
);
