import { followUp } from '@/core/requests/followUp';
import { push } from '@/platform/push';

/** Chat pushes reach the person only while no chat is on screen. */
export const subscribeChatTopic = (accountId: number | null) =>
  followUp('Chat topic', () => push.subscribe(`chat${accountId}`));

export const unsubscribeChatTopic = (accountId: number | null) =>
  followUp('Chat topic', () => push.unsubscribe(`chat${accountId}`));
