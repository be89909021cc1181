import { serverNow } from '@/core/time/clock';
import type {
  InspectionFromTemplateRequest,
  InspectionLocationType,
  InspectionTemplate,
} from '../../records';
import type { CreationOption } from '../CreateInspectionModal';
import type { Option } from '../SelectModal';

const LOCATIONS: { id: number; label: string; value: InspectionLocationType }[] = [
  { id: 0, label: 'Unit', value: 'unit' },
  { id: 1, label: 'Common Area', value: 'common-area' },
  { id: 2, label: 'Other', value: 'other' },
];
export const templateLocationOptions = LOCATIONS;
export const scheduleLocationOptions: typeof LOCATIONS = [
  ...LOCATIONS,
  { id: 3, label: 'Unit Types', value: 'unit-types' },
];
export const scheduleFrequencyOptions = [
  { id: 0, label: 'One Time', value: 'one-time' as const },
  { id: 1, label: 'Recurring', value: 'recurring' as const },
];
export const repeatEvery = [
  { label: 'Week', value: 'weekly' },
  { label: 'Month', value: 'monthly' },
  { label: 'Year', value: 'yearly' },
];

/** Days are written "2026-05-01". */
export type FormState = {
  location: {
    type: InspectionLocationType | null;
    /** Several unit types come as their options. */
    name: string | Option[] | null;
    phase: string | null;
  };
  frequency: {
    type?: 'one-time' | 'recurring';
    repeat: string | null;
    startDate: string | null;
    endDate: string | null;
  };
  assignedTo: Option[];
};

export const NO_PLACE = { name: null, phase: null };
export const NO_DAYS = { repeat: null, startDate: null, endDate: null };
export const EMPTY_FORM: FormState = {
  location: { type: null, ...NO_PLACE },
  frequency: NO_DAYS,
  assignedTo: [],
};

/** What a repetition needs is its end; without one, the first day is enough. */
export function isCreateEnabled(
  option: CreationOption,
  { location, frequency }: FormState,
  phases: string[],
) {
  const { type, name, phase } = location;
  const hasPlace = Boolean(type && name?.length);
  const needsPhase = phases.length > 0 && (option === 'template' || location.type !== 'unit-types');
  if (!hasPlace || (needsPhase && !phase)) return false;
  if (option === 'template') return true;
  const { repeat, startDate, endDate } = frequency;
  return Boolean((frequency.type === 'one-time' || repeat) && startDate && (!repeat || endDate));
}

export function toRequest(
  option: CreationOption,
  template: InspectionTemplate,
  { location, frequency, assignedTo }: FormState,
): InspectionFromTemplateRequest {
  const { type, name, phase } = location;
  const { repeat, startDate, endDate } = frequency;
  return {
    templateId: template.id,
    buildingId: template.buildingId,
    locationType: type!,
    locationValue: Array.isArray(name) ? name.map(({ label }) => label) : (name ?? ''),
    ...(phase && { propertyId: phase }),
    assigneeIds: assignedTo.map(({ value }) => value),
    ...(option === 'template'
      ? { date: new Date(serverNow()).setHours(23, 59, 59, 999) }
      : {
          date: Date.parse(startDate ?? ''),
          recurrenceType: repeat ?? frequency.type,
          // In UTC, as the start: by an American phone's clock the day after it would count, too.
          ...(endDate && { recurrenceEndDate: Date.parse(`${endDate}T23:59:59.999Z`) }),
        }),
  };
}
