import { serviceIcon } from './serviceIcon';

export const SkinTreatments = serviceIcon({
  color: '#F970B2',
  width: 17,
  height: 15,
  viewBox: '0 0 18 16',
  paths: [
    'M9 0c2 2.4 3.3 4.2 3.3 5.9a3.3 3.3 0 0 1-6.6 0C5.7 4.2 7 2.4 9 0z',
    'M0 11.6c1.5 0 2.4-.5 3.4-1.1.8-.5 1.8-.3 2.4.3A4.6 4.6 0 0 0 9 12c1.2 0 2.3-.4 3.2-1.2.6-.6 1.6-.8 2.4-.3 1 .6 1.9 1.1 3.4 1.1V14.8A1.2 1.2 0 0 1 16.8 16H1.2A1.2 1.2 0 0 1 0 14.8z',
  ],
});
