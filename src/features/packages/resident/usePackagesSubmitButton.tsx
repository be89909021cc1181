import { CheckCircleIcon } from 'phosphor-react-native/src/icons/CheckCircle';
import type { ReactNode } from 'react';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { useAppSelector } from '@/core/store';
import { isInPackageRoom } from '../data/packageTexts';
import type { PackageRecord } from '../records';

type Options = {
  /** The packages that are ticked. */
  selected: PackageRecord[];
  requestDelivery: () => void;
  markAsReceived: () => void;
  showAccessCode: () => void;
};

type SubmitButton = { label: ReactNode; onPress?: () => void; disabled?: boolean };

/** What the button under the pending packages does; what is ticked decides. */
export function usePackagesSubmitButton({
  selected,
  requestDelivery,
  markAsReceived,
  showAccessCode,
}: Options): SubmitButton {
  const { packageRoomAvailable } = useAppSelector(selectBuildingFeedFlags);
  const inRoom = selected.filter(isInPackageRoom).length;

  if (packageRoomAvailable && selected.length === 0) {
    return { label: '🔑 Request Access Code', onPress: showAccessCode };
  }
  if (packageRoomAvailable && inRoom === selected.length) {
    const icon = <CheckCircleIcon key="icon" size={20} color={COLOR_BASE_WHITE} />;
    return { label: [icon, 'Mark as Received'], onPress: markAsReceived };
  }
  // Some can be fetched, others have to be brought.
  if (packageRoomAvailable && inRoom > 0) return { label: 'Mark as Received', disabled: true };
  return {
    label: 'Request Package',
    onPress: requestDelivery,
    disabled: selected.length === 0,
  };
}
