import type { HeaderProps } from '@/components/Header';
import { selectUserRole } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import {
  removeConversationUser,
  selectConversationUser,
  selectCustomInboxName,
} from '@/features/messaging-calls/state';
import type { HeaderPartProps, RightPart } from '../screenLine';
import { ChatHeader, PhoneHeader } from './featureParts';

const TEAM_NAMES: Partial<Record<string, string>> = {
  PMT: 'Management team',
  FDC: 'Front Desk Concierge',
  MT: 'Maintenance team',
};

/** A conversation with a team of the building has the team's code as its other party's name. */
function useProperTeamName() {
  const name = useAppSelector(selectConversationUser)?.name;
  const customInboxName = useAppSelector(selectCustomInboxName);
  return name === 'CUST' ? (customInboxName ?? undefined) : TEAM_NAMES[name ?? ''];
}

export function ChatRoomHeader(props: HeaderProps & HeaderPartProps) {
  const dispatch = useAppDispatch();
  const userRole = useAppSelector(selectUserRole);
  const title = useProperTeamName();
  const handleReturn = () => {
    dispatch(removeConversationUser());
    props.navigation.goBack();
  };
  return <ChatHeader {...props} title={title} userRole={userRole} onReturn={handleReturn} />;
}

/** Residents don't call from a chat. */
export const chatRoomPhone: RightPart = {
  Part: PhoneHeader,
  width: ({ role }) => (role === 'Client' ? 0 : 44),
};
