import { serviceIcon } from './serviceIcon';

export const Nails = serviceIcon({
  color: '#F970B2',
  width: 12,
  height: 20,
  viewBox: '0 0 12 20',
  paths: [
    'M5 0h2a1.4 1.4 0 0 1 1.4 1.4v5.6a1.4 1.4 0 0 1 -1.4 1.4h-2a1.4 1.4 0 0 1 -1.4 -1.4v-5.6a1.4 1.4 0 0 1 1.4 -1.4zM4.2 9.2h3.6v1.2h-3.6zM3.4 11.2h5.2C10.8 11.8 12 13.4 12 15.6V18a2 2 0 0 1-2 2H2a2 2 0 0 1-2-2v-2.4c0-2.2 1.2-3.8 3.4-4.4z',
  ],
});
