import { selectBuildingIdFromSession } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { endsWithin } from '@/core/requests/endsWithin';
import { failureText } from '@/core/requests/failures';
import { followUp } from '@/core/requests/followUp';
import { useSubmit } from '@/core/requests/useSubmit';
import { selectUniqUserId, selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { createFormData } from '@/core/utils/formData';
import type { Picture } from '@/platform/photos';
import { createSMSmessage } from '../api';
import { updateChatAssigneeFirebase, updateChatRoomFirebase } from '../data/chatMirror';
import {
  getChatTypeFromConversation,
  getClientIdFromConversation,
} from '../data/conversationNames';
import { TwilioService } from '../data/TwilioService';
import { forgetMessage, keepMessage } from '../data/unsent';
import type { ChatMessage } from '../records';
import type { Room } from './useRoomMessages';

const SEND_LIMIT = 30_000;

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
    try {
      const newest = await conversation?.getMessages();
      const messages = TwilioService.getInstance().parseMessages(newest?.items ?? []);
      add(messages);
      return messages.some(({ giftedId }) => giftedId === id);
    } catch {
      return false;
    }
  }

  async function send(message: ChatMessage) {
    if (!conversation) return;
    keepMessage(name, message);
    add([{ ...message, isPending: true }]);
    const { picture, text, _id: giftedId } = message;
    const content = picture ? createFormData({ image: picture }) : text;
    try {
      await endsWithin(SEND_LIMIT, conversation.sendMessage(content, { giftedId }));
    } catch (failure) {
      if (!(await hasArrived(giftedId))) {
        add([{ ...message, messageStatus: 'error' }]);
        showMessage({ type: 'warning', message: failureText(failure) });
        return;
      }
    }
    finish(message);
  }

  function finish(message: ChatMessage) {
    forgetMessage(name, message._id);
    add([message]);
    tellOthers(message.picture ? undefined : message.text);
  }

  const create = (content: Pick<ChatMessage, 'text' | 'type'> & { picture?: Picture }) =>
    send({
      _id: `own-${Date.now()}-${Math.random().toString(36).slice(2)}`,
      createdAt: new Date(),
      user: { _id: String(accountId) },
      received: true,
      image: content.picture?.uri,
      ...content,
    });

  const resend = useSubmit(async (message: ChatMessage) => {
    const { _id: id, text, isSMS } = message;
    if (isSMS) {
      await createSMSmessage({ message: text, conversation: name, resendMessageSid: id });
      hide(id);
      return;
    }
    if (await hasArrived(id)) finish(message);
    else await send({ ...message, messageStatus: undefined, createdAt: new Date() });
  });

  return {
    sendText: (text: string) => create({ text, type: 'text' }),
    sendPicture: (picture: Picture) => create({ text: '', type: 'media', picture }),
    resend: resend.submit,
  };
}
