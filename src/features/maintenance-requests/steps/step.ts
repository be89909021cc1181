import type { MaintenanceRequestValues } from '../data/validation';
import type { MaintenanceChoices } from '../records';

/** What a step of the request form is given when it opens above the form. */
export type StepParams = {
  viewMode: `maintenance${string}`;
  /** The values of the form below. */
  maintenanceRequest: MaintenanceRequestValues;
  choices: MaintenanceChoices | null;
  /** The question that a yes or no answers. */
  requiredParam?: 'covid' | 'flu';
  /** Takes what was chosen into the form. */
  onGoBack: (changes: Partial<MaintenanceRequestValues>) => void;
};

export type StepProps = { params: StepParams; goBack: () => void };
