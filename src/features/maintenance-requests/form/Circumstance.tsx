import { SwitchRow } from '@/components/forms/SwitchRow';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { useAppSelector } from '@/core/store';
import type { MaintenanceRequestValues } from '../data/validation';
import { MaintenanceTimeframeAvailability } from './MaintenanceTimeframeAvailability';

type Props = {
  row: 'permission' | 'pets' | 'timeframe';
  values: MaintenanceRequestValues;
  isDisabled: boolean;
  onChange?: (changes: Partial<MaintenanceRequestValues>) => void;
};

/** Whether the staff may come in, when, and what waits behind the door. */
export function Circumstance({ row, values, isDisabled, onChange = () => {} }: Props) {
  const { maintenanceTimeframeAvailable } = useAppSelector(selectBuildingFeedFlags);
  const { enterPermission, pets, clientTimeframePreference } = values;

  if (row === 'timeframe') {
    return maintenanceTimeframeAvailable && !enterPermission ? (
      <MaintenanceTimeframeAvailability
        selectedOption={clientTimeframePreference}
        isDisabled={isDisabled}
        onChange={(timeframe) => onChange({ clientTimeframePreference: timeframe })}
      />
    ) : null;
  }
  const isPermission = row === 'permission';
  return (
    <SwitchRow
      label={isPermission ? 'Permission to Enter' : 'Pets'}
      isOn={isPermission ? enterPermission : pets}
      isDisabled={isDisabled}
      onChange={(isOn) => onChange(isPermission ? { enterPermission: isOn } : { pets: isOn })}
    />
  );
}
