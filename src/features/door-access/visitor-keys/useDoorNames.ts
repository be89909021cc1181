import { listOf } from '@/core/api/lists';
import { useAppSelector } from '@/core/store';
import { getDeviceNameById } from '../deviceName';
import type { IntercomKeychain } from '../records';
import { selectKeylessAccessButterflymxDoors } from '../state/keylessAccess';

/** The doors that a keychain opens. */
export function useDoorNames({ relationships }: IntercomKeychain) {
  const doors = useAppSelector(selectKeylessAccessButterflymxDoors);
  return listOf(relationships?.devices?.data).map(({ id }) => ({
    id,
    name: getDeviceNameById(doors, id),
  }));
}
