import { picture } from './picture';

export const ChevronDown = picture(
  'M12.75 6.34l-4.29 4.29a0.64 0.64 0 0 1-0.92 0l-4.29-4.29a0.64 0.64 0 0 1 0.91-0.91L8 9.27l3.84-3.84a0.64 0.64 0 0 1 0.91 0.91Z',
  16,
  16,
  '0 0 16 16',
);
