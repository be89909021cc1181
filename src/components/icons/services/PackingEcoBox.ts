import { serviceIcon } from './serviceIcon';

export const PackingEcoBox = serviceIcon({
  color: '#9086FF',
  width: 16,
  height: 14,
  viewBox: '0 0 16 14',
  paths: [
    'M2.6 0H6v5.2H0L1.4.8A1.2 1.2 0 0 1 2.6 0zM10 0h3.4a1.2 1.2 0 0 1 1.2.8L16 5.2h-6zM7 0h2v6.6a.5.5 0 0 1-.8.4L8 6.8l-.2.2a.5.5 0 0 1-.8-.4zM0 6.2h6v1.4a.8.8 0 0 0 1.2.7L8 7.8l.8.5a.8.8 0 0 0 1.2-.7V6.2h6v6.6a1.2 1.2 0 0 1-1.2 1.2H1.2A1.2 1.2 0 0 1 0 12.8z',
  ],
});
