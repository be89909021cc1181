import { serviceIcon } from './serviceIcon';

export const PrivateChef = serviceIcon({
  color: '#4EBDD6',
  width: 20,
  height: 20,
  viewBox: '0 0 20 20',
  paths: [
    'M10 1.5a5 5 0 0 0-4.4 2.7A4.2 4.2 0 1 0 4.2 12.4V14h11.6v-1.6a4.2 4.2 0 1 0-1.4-8.2A5 5 0 0 0 10 1.5z',
    'M5.1 15.4h9.8a0.9 0.9 0 0 1 0.9 0.9v1.3a0.9 0.9 0 0 1 -0.9 0.9h-9.8a0.9 0.9 0 0 1 -0.9 -0.9v-1.3a0.9 0.9 0 0 1 0.9 -0.9z',
  ],
});
