import { useState } from 'react';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { useNow } from '@/core/time/clock';
import { getChatTypeFromConversation } from '../data/conversationNames';
import type { ChatMessage } from '../records';
import { CorporateNotice, PMTNotice } from './Notices';

const DAY = 24 * 60 * 60_000;
const QUIET_DAYS = 15;

/** Says, in a conversation that is new or has gone quiet, when somebody answers. */
export function RoomNotices({ name, messages }: { name: string; messages: ChatMessage[] }) {
  const isResident = useAppSelector(selectUserRole) === 'Client';
  const now = useNow();
  const [newest] = messages;
  const isQuiet =
    !newest || Math.floor((now - new Date(newest.createdAt).getTime()) / DAY) > QUIET_DAYS;
  // Where both are due, the team's own says all.
  const isManagement = isResident && getChatTypeFromConversation(name) === 'PMT';
  /** For which number of messages it was closed. A further message, or an earlier page, may open it again. */
  const [closed, setClosed] = useState<number>();
  const isOpen = closed !== messages.length;
  const close = () => setClosed(messages.length);

  return (
    <>
      <CorporateNotice isVisible={isOpen && !newest && !isManagement} closeModal={close} />
      <PMTNotice isVisible={isOpen && isQuiet && isManagement} closeModal={close} />
    </>
  );
}
