import { serviceIcon } from './serviceIcon';

export const Handyman = serviceIcon({
  color: '#92CF6D',
  width: 18,
  height: 20,
  viewBox: '0 0 26 28',
  fillRule: 'evenodd',
  paths: [
    'M26 10.15a8.87 8.87 0 0 1-12.43 8.12L7.16 25.69c-0.01 0.02-0.03 0.04-0.05 0.05a3.94 3.94 0 0 1-5.57-5.57c0.02-0.02 0.03-0.03 0.05-0.05L9.01 13.71a8.87 8.87 0 0 1 10.28-12.16 0.99 0.99 0 0 1 0.49 1.62L15.16 8.18l0.7 3.24L19.1 12.12l5.01-4.62a0.99 0.99 0 0 1 1.62 0.48A8.94 8.94 0 0 1 26 10.15',
  ],
});
