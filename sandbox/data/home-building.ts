import { inDays } from '../clock.ts';

export const announcements = () => [
  {
    id: 4,
    buildingId: 1,
    title: 'The roof terrace opens on Friday',
    description:
      'New planters, new lights, and the grill is back. Join us from 5 pm for the first evening of the season.',
    createdAt: inDays(0),
    image: 'notification_image.png',
    file: '',
  },
  {
    id: 3,
    buildingId: 1,
    title: 'Your parcel is at the front desk',
    description: 'Tracking number: 1Z 999 AA1 01 2345 6784',
    createdAt: inDays(-2),
    image: 'notification_image.png',
    file: '',
  },
  {
    id: 2,
    buildingId: 1,
    title: 'Water off on Tuesday morning',
    description:
      'We replace a valve between 9 and 11 am. Questions? Call 312-555-0142 or write to desk@larkspur.example.',
    createdAt: inDays(-6),
    image: 'notification_image.png',
    file: '',
  },
  {
    id: 1,
    buildingId: 2,
    title: 'Welcome to Quiet Mews',
    description: 'Bins are collected on Thursdays.',
    createdAt: inDays(-30),
    image: 'notification_image.png',
    file: '',
  },
];

export const surveys = () => [
  {
    id: 1,
    buildingId: 1,
    type: 'Rating',
    subtype: 'stars',
    questions: [{ title: 'How do you like the new roof terrace?', answerOptions: [] }],
  },
  {
    id: 2,
    buildingId: 1,
    type: 'Single choice',
    questions: [
      {
        title: 'When would you use a shared workshop?',
        answerOptions: ['On weekdays', 'At the weekend', 'Not at all'],
      },
    ],
  },
];

/** By building. The widgets have no items yet. */
export const homePages = (): Record<number, Record<string, unknown>> => ({
  1: { positions: [], buildingImageEnabled: true, buildingImageFadeEnabled: false },
});
