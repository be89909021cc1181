import { selectUserData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getMaintenanceIntegration } from './buildings';
import { getOptions } from './options';
import { useMaintenanceChoices } from './useMaintenanceChoices';
import { NEW_VALUES } from './values';

/** Names the category of a resident's request. Only RealPage stores an id in its place. */
export function useCategoryName() {
  const system = getMaintenanceIntegration(useAppSelector(selectUserData));
  const { choices } = useMaintenanceChoices({ isWanted: system === 'realPage' });
  const { category = [] } = getOptions(choices, NEW_VALUES);
  return (stored?: string) => category.find(({ value }) => value === stored)?.label ?? stored;
}
