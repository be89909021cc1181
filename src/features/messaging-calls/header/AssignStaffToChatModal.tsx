import { CheckIcon } from 'phosphor-react-native/src/icons/Check';
import { View } from 'react-native';
import { COLOR_PRIMARY } from '@/components/theme/tokens';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { useRequest } from '@/core/requests/useRequest';
import { useAppSelector } from '@/core/store';
import { getStaff } from '../api';
import type { BuildingStaffMember } from '../records';
import { StaffModal } from '../StaffModal';

type Props = {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  /** The account of whoever has the conversation. */
  selectedStaff?: string | number;
  onHandleAssignOrReassignConversation: (member: BuildingStaffMember) => void;
};

/** Chooses who takes care of a conversation. */
export function AssignStaffToChatModal({
  isVisible,
  setIsVisible,
  selectedStaff,
  onHandleAssignOrReassignConversation,
}: Props) {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const staff = useRequest(
    async () => (await getStaff(buildingId ?? 0)).data,
    isVisible ? buildingId : null,
  );
  return (
    <StaffModal
      isVisible={isVisible}
      onClose={() => setIsVisible(false)}
      staff={staff}
      onSelect={onHandleAssignOrReassignConversation}
      renderMark={({ user }) =>
        Number(selectedStaff) === user.id && (
          <View role="img" aria-label="Assigned">
            <CheckIcon size={20} color={COLOR_PRIMARY} />
          </View>
        )
      }
    />
  );
}
