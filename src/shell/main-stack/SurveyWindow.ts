import { lazyComponent } from '@/components/lazyComponent';

/** Asks a survey's questions. */
export const SurveyWindow = lazyComponent(
  () =>
    import('@/features/home-building/survey/SurveyWindow').then((module) => module.SurveyWindow),
  { isPart: true },
);
