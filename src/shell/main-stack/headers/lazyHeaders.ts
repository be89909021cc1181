import { lazyComponent } from '@/components/lazyComponent';

/* These read the state of features that the first screen doesn't need. */

export const CalendarHeader = lazyComponent(
  () => import('./CalendarHeader').then((module) => module.CalendarHeader),
  { isPart: true },
);
export const ChecklistHeader = lazyComponent(
  () => import('./ChecklistHeader').then((module) => module.ChecklistHeader),
  { isPart: true },
);
