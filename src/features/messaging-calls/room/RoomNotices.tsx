import { useState } from 'react';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getChatTypeFromConversation } from '../data/conversationNames';
import type { ChatMessage } from '../records';
import { CorporateNotice, PMTNotice } from './Notices';

const DAY = 24 * 60 * 60_000;
const QUIET_DAYS = 15;

const daysPassed = (date: Date | string) =>
  Math.floor((Date.now() - new Date(date).getTime()) / DAY);

/** Says, in a conversation that is new or has gone quiet, when somebody answers. */
export function RoomNotices({ name, messages }: { name: string; messages: ChatMessage[] }) {
  const isResident = useAppSelector(selectUserRole) === 'Client';
  const [newest] = messages;
  const isManagement = isResident && getChatTypeFromConversation(name) === 'PMT';
  const due = {
    corporate: !newest,
    management: isManagement && (!newest || daysPassed(newest.createdAt) > QUIET_DAYS),
  };
  /** For which number of messages each was closed. A further message, or an earlier page, may open it again. */
  const [closed, setClosed] = useState<{ corporate?: number; management?: number }>({});
  const showsCorporate = due.corporate && closed.corporate !== messages.length;

  return (
    <>
      <CorporateNotice
        isVisible={showsCorporate}
        closeModal={() => setClosed({ ...closed, corporate: messages.length })}
      />
      <PMTNotice
        isVisible={due.management && !showsCorporate && closed.management !== messages.length}
        closeModal={() => setClosed({ ...closed, management: messages.length })}
      />
    </>
  );
}
