import { nameOf, withUnit } from '@/core/utils/text';
import type { ResidentOrUnit } from '../records';
import { getPriorityText } from './constants';
import { isChosen, type Options } from './options';
import type { MaintenanceRequestValues } from './validation';

type Values = MaintenanceRequestValues;

export const nameOfResidentOrUnit = ({ clientName, unit }: ResidentOrUnit) =>
  withUnit(clientName, unit);

/**
 * What a row of the form shows. A choice shows the name that its list gives it. What has been sent is
 * mostly stored by that name, and no list is needed.
 */
export function textOf(field: keyof Values, values: Values, options: Options, isSent = false) {
  if (field === 'simpleResident') return values[field] ? nameOfResidentOrUnit(values[field]) : '';
  if (field === 'simpleAssigneeUser') return values[field] ? nameOf(values[field]) : '';

  const value = values[field];
  if (Array.isArray(value)) return value.join(', ');
  const list = options[field];
  const chosen = list?.find((option) => isChosen(option, value));
  if (chosen) return chosen.label;
  if (!value || (list && !isSent)) return '';
  return field === 'priority' ? getPriorityText(String(value)) : String(value);
}
