import type { ComponentType } from 'react';
import type { SurveyRecord } from '@/features/home-building/records';

/** Asks the survey's questions. Its place, until the feature `home-building` brings it. */
export const SurveyWindow: ComponentType<{ data: SurveyRecord; onClose: () => void }> | null = null;
