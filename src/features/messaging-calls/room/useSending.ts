import { selectBuildingIdFromSession } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { endsWithin } from '@/core/requests/endsWithin';
import { failureText } from '@/core/requests/failures';
import { followUp } from '@/core/requests/followUp';
import { selectUniqUserId, selectUserRole } from '@/core/session/state';
import { useAppSelector, watchSession } from '@/core/store';
import { createFormData } from '@/core/utils/formData';
import type { Picture } from '@/platform/photos';
import { createSMSmessage } from '../api';
import { updateChatAssigneeFirebase, updateChatRoomFirebase } from '../data/chatMirror';
import {
  getChatTypeFromConversation,
  getClientIdFromConversation,
} from '../data/conversationNames';
import { inTime } from '../data/conversationsClient';
import { TwilioService } from '../data/TwilioService';
import { forgetMessage, keepMessage, OWN_COPY } from '../data/unsent';
import type { ChatMessage } from '../records';
import type { Room } from './useRoomMessages';

/** Of a text the service gives up after 20 seconds, in words that nobody understands. */
const TEXT_LIMIT = 15_000;
const PHOTO_LIMIT = 60_000;

/** Lists, read marks and notices elsewhere follow from this; the message itself has gone out. */
function useFollowUps(name: string) {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const accountId = useAppSelector(selectUniqUserId);
  const isStaff = useAppSelector(selectUserRole) === 'Staff';

  return (text: string | undefined) => {
    if (buildingId === null || accountId === null) return;
    const responder = isStaff
      ? Number(getClientIdFromConversation(name))
      : getChatTypeFromConversation(name);
    followUp('The conversation could not be updated', () =>
      updateChatRoomFirebase(buildingId, name, responder, accountId, text),
    );
    if (!isStaff) return;
    followUp('The conversation could not be assigned', () =>
      updateChatAssigneeFirebase(buildingId, name, String(accountId)),
    );
  };
}

/** Sends texts and photos over the conversation. Each shows at once, and keeps its bubble if it fails. */
export function useSending(name: string, { conversation, add, hide }: Room) {
  const accountId = useAppSelector(selectUniqUserId);
  const tellOthers = useFollowUps(name);

  /** The service may have taken a message although its receipt was lost. */
  async function hasArrived(id: string) {
    if (!conversation) return false;
    try {
      const { items } = await inTime(conversation.getMessages());
      const messages = TwilioService.getInstance().parseMessages(items);
      add(messages);
      return messages.some(({ giftedId }) => giftedId === id);
    } catch {
      return false;
    }
  }

  async function send(message: ChatMessage) {
    if (!conversation) return;
    const isSameSession = watchSession();
    keepMessage(name, { ...message, isPending: true });
    const { picture, text, _id: giftedId } = message;
    const content = picture ? createFormData({ image: picture }) : text;
    // It may still go out after it was given up.
    const sent = conversation.sendMessage(content, { giftedId }).then(() => finish(message));
    try {
      await endsWithin(picture ? PHOTO_LIMIT : TEXT_LIMIT, sent);
    } catch (failure) {
      if (await hasArrived(giftedId)) return finish(message);
      if (!isSameSession()) return;
      keepMessage(name, { ...message, messageStatus: 'error' });
      showMessage({ type: 'warning', message: failureText(failure) });
    }
  }

  function finish(message: ChatMessage) {
    add([message]);
    forgetMessage(name, message._id);
    tellOthers(message.picture ? undefined : message.text);
  }

  const create = (content: Pick<ChatMessage, 'text' | 'type'> & { picture?: Picture }) =>
    send({
      _id: `${OWN_COPY}${Date.now()}-${Math.random().toString(36).slice(2)}`,
      createdAt: new Date(),
      user: { _id: String(accountId) },
      received: true,
      image: content.picture?.uri,
      ...content,
    });

  async function resendSms(message: ChatMessage) {
    const { _id: id, text } = message;
    add([{ ...message, messageStatus: undefined, isPending: true }]);
    try {
      await createSMSmessage({ message: text, conversation: name, resendMessageSid: id });
      hide(id);
    } catch (failure) {
      add([message]);
      showMessage({ type: 'warning', message: failureText(failure) });
    }
  }

  async function resend(message: ChatMessage) {
    if (message.isSMS) return resendSms(message);
    const again = { ...message, messageStatus: undefined, createdAt: new Date() };
    keepMessage(name, { ...again, isPending: true });
    if (await hasArrived(message._id)) finish(again);
    else await send(again);
  }

  return {
    sendText: (text: string) => create({ text, type: 'text' }),
    sendPicture: (picture: Picture) => create({ text: '', type: 'media', picture }),
    resend,
  };
}
