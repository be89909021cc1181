import { ArrowCounterClockwiseIcon } from 'phosphor-react-native/src/icons/ArrowCounterClockwise';
import { UserIcon } from 'phosphor-react-native/src/icons/User';
import { useState, type ReactNode } from 'react';
import { SwipeRow } from '@/components/lists/SwipeRow';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { useConversationActions } from '../data/useConversationActions';
import { AssignStaffToChatModal } from '../header/AssignStaffToChatModal';
import type { EnrichedConversation } from '../records';

type Props = { conversation: EnrichedConversation; children: ReactNode };

/** What the staff does with a conversation without opening it. */
export function ConversationSwipes({ conversation, children }: Props) {
  const { id, closedAt, assignee } = conversation;
  const [isAssigning, setIsAssigning] = useState(false);
  const { onHandleCloseOrReopenConversation, onHandleAssignOrReassignConversation } =
    useConversationActions();
  const Icon = assignee ? ArrowCounterClockwiseIcon : UserIcon;
  const icon = <Icon size={16} color={COLOR_BASE_WHITE} />;

  return (
    <>
      <SwipeRow
        left={{
          label: assignee ? 'Reassign' : 'Assign',
          icon,
          onPress: () => setIsAssigning(true),
        }}
        right={{
          label: closedAt ? 'Reopen' : 'Close',
          icon,
          onPress: () => onHandleCloseOrReopenConversation(id, closedAt),
        }}
      >
        {children}
      </SwipeRow>
      <AssignStaffToChatModal
        isVisible={isAssigning}
        setIsVisible={setIsAssigning}
        selectedStaff={assignee}
        onHandleAssignOrReassignConversation={(member) => {
          onHandleAssignOrReassignConversation(id, member);
          setIsAssigning(false);
        }}
      />
    </>
  );
}
