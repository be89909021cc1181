import { ArrowClockwiseIcon } from 'phosphor-react-native/src/icons/ArrowClockwise';
import { ArrowsClockwiseIcon } from 'phosphor-react-native/src/icons/ArrowsClockwise';
import { UserIcon } from 'phosphor-react-native/src/icons/User';
import { UserPlusIcon } from 'phosphor-react-native/src/icons/UserPlus';
import { XSquareIcon } from 'phosphor-react-native/src/icons/XSquare';
import { useState } from 'react';
import { DropdownActions } from '@/components/DropdownActions';
import { COLOR_BLACK_800 } from '@/components/theme/tokens';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useRequest } from '@/core/requests/useRequest';
import { useAppSelector } from '@/core/store';
import { getConversationData } from '../data/chatMirror';
import { getClientIdFromConversation } from '../data/conversationNames';
import { useConversationActions } from '../data/useConversationActions';
import { AssignStaffToChatModal } from './AssignStaffToChatModal';

const look = { size: 20, color: COLOR_BLACK_800 };

/** What the staff does with the open conversation. */
export function ThreeDotsMenu({ route, navigation }: ScreenProps<'ChatRoom'>) {
  const name = route.params.conversationUniqueName;
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const { data, reload } = useRequest(() => getConversationData(buildingId ?? 0, name), name);
  const { assignee, closedAt } = data ?? {};
  const [isAssigning, setIsAssigning] = useState(false);
  const { onHandleCloseOrReopenConversation, onHandleAssignOrReassignConversation } =
    useConversationActions();

  const items = [
    {
      label: assignee ? 'Reassign' : 'Assign',
      icon: assignee ? <ArrowsClockwiseIcon {...look} /> : <UserPlusIcon {...look} />,
      value: () => setIsAssigning(true),
      isDisabled: !data,
    },
    {
      label: closedAt ? 'Reopen conversation' : 'Close conversation',
      icon: closedAt ? <ArrowClockwiseIcon {...look} /> : <XSquareIcon {...look} />,
      value: () => onHandleCloseOrReopenConversation(name, closedAt).then(reload),
      isDisabled: !data,
    },
    {
      label: 'View profile',
      icon: <UserIcon {...look} />,
      value: () =>
        navigation.replace(SCREEN_NAMES.APP_CHAT_RESIDENT_PROFILE, {
          chatId: getClientIdFromConversation(name),
        }),
    },
  ];

  return (
    <>
      <DropdownActions
        data={items}
        onSelect={({ value }) => void value()}
        modalStyles={{ right: 10 }}
      />
      <AssignStaffToChatModal
        isVisible={isAssigning}
        setIsVisible={setIsAssigning}
        selectedStaff={assignee}
        onHandleAssignOrReassignConversation={(member) => {
          void onHandleAssignOrReassignConversation(name, member).then(reload);
          setIsAssigning(false);
        }}
      />
    </>
  );
}
