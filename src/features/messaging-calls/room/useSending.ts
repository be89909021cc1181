import { selectBuildingIdFromSession } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { mayBeThereSince } from '@/core/forms/drafts';
import { failureText, whenLost } from '@/core/requests/failures';
import { followUp } from '@/core/requests/followUp';
import { sendIfMissing } from '@/core/requests/sendIfMissing';
import { selectUniqUserId, selectUserRole } from '@/core/session/state';
import {
  onSessionEnd,
  useAppDispatch,
  useAppSelector,
  watchSession,
  type AsyncAction,
} from '@/core/store';
import { serverNow } from '@/core/time/clock';
import { createFormData } from '@/core/utils/formData';
import type { HostedConversation } from '@/platform/conversations';
import { network } from '@/platform/network';
import type { Picture } from '@/platform/photos';
import { createSMSmessage } from '../api';
import { updateChatAssigneeFirebase, updateChatRoomFirebase } from '../data/chatMirror';
import { loadContacts } from '../data/contacts';
import {
  getChatTypeFromConversation,
  getClientIdFromConversation,
} from '../data/conversationNames';
import { findConversation, inTime, isRefusal } from '../data/conversationsClient';
import { selectPeople } from '../data/enrichConversation';
import { keepUnread } from '../data/markAsRead';
import { forgetMessage, isOwnCopy, keepMessage, OWN_COPY, textOf } from '../data/unsent';
import type { ChatMessage } from '../records';
import type { Room } from './useRoomMessages';

/** Of a text the service gives up after 20 seconds, in words that nobody understands. */
const TEXT_LIMIT = 15_000;
const PHOTO_LIMIT = 60_000;

const LOST_SMS =
  "We don't know whether the SMS has gone out. Please look at the messages in a moment, before you send it again.";

/** Some of the staff serve several buildings, and may answer before anything else has loaded. */
const findBuilding =
  (name: string): AsyncAction<number | null> =>
  async (dispatch, getState) => {
    await dispatch(loadContacts([name])).catch(() => {});
    const { getResidentContact } = selectPeople(getState());
    const resident = getResidentContact(getClientIdFromConversation(name));
    return resident?.buildingId ?? selectBuildingIdFromSession(getState());
  };

/** Lists, read marks and notices elsewhere follow from this; the message itself has gone out. */
function useFollowUps(name: string, knownBuildingId: number | undefined) {
  const accountId = useAppSelector(selectUniqUserId);
  const isStaff = useAppSelector(selectUserRole) === 'Staff';
  const dispatch = useAppDispatch();

  return async (text: string | undefined) => {
    const buildingId = knownBuildingId ?? (await dispatch(findBuilding(name)));
    if (buildingId === null || accountId === null) return;
    await dispatch(keepUnread(name)).catch(() => {});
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

const WAITS =
  'You are offline. This goes out as soon as you are back online, if the app stays open until then.';
async function tellIfOffline() {
  const { isConnected } = await network.getStatus();
  if (!isConnected) showMessage({ type: 'warning', message: WAITS });
}

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * The conversation, once the service can be reached. Nothing has gone out until then, so what is written
 * without reception waits for it.
 */
async function reach(name: string, isWanted: () => boolean): Promise<HostedConversation> {
  for (let tries = 2; ;) {
    try {
      return await findConversation(name);
    } catch (failure) {
      if ((await network.getStatus()).isConnected) tries -= 1;
      if (tries === 0 || isRefusal(failure) || !isWanted()) throw failure;
      await wait(2000);
    }
  }
}

/** The newest text on its way, by conversation. */
const texts = new Map<string, Promise<void>>();
onSessionEnd(() => texts.clear());

/**
 * What was written first arrives first: a text waits for the one before it. If that one fails, so
 * does this, or "Open the tap" would arrive without "Turn off the main valve".
 */
async function afterEarlier(name: string, send: () => Promise<void>) {
  const turn = (texts.get(name) ?? Promise.resolve()).then(send);
  texts.set(name, turn);
  try {
    await turn;
  } finally {
    // What is written after a failure doesn't depend on it.
    if (texts.get(name) === turn) texts.delete(name);
  }
}

/** Sends texts and photos over the conversation. Each shows at once, and keeps its bubble if it fails. */
export function useSending(
  name: string,
  { messages, readNewest, add, hide }: Room,
  buildingId?: number,
) {
  const accountId = useAppSelector(selectUniqUserId);
  const tellOthers = useFollowUps(name, buildingId);

  /** The service may have taken a message although its receipt was lost. */
  async function hasArrived(isIt: (message: ChatMessage) => boolean) {
    const newest = await readNewest();
    add(newest);
    return newest.some(isIt);
  }

  function finish(message: ChatMessage) {
    add([message]);
    forgetMessage(name, message._id);
    void tellOthers(message.picture ? undefined : message.text);
  }

  async function send(message: ChatMessage, isAgain = false) {
    const isSameSession = watchSession();
    keepMessage(name, { ...message, isPending: true });
    void tellIfOffline();
    const { picture, text, _id: giftedId } = message;
    const isIt = (one: ChatMessage) => one.giftedId === giftedId;

    const deliver = async () => {
      const conversation = await reach(name, isSameSession);
      // The next person on this phone has another client.
      if (!isSameSession()) return;
      if (isAgain && (await hasArrived(isIt))) return finish(message);
      const content = picture ? createFormData({ image: picture }) : text;
      // It may still go out after it was given up.
      const receipt = conversation.sendMessage(content, { giftedId }).then(() => finish(message));
      try {
        await inTime(receipt, picture ? PHOTO_LIMIT : TEXT_LIMIT);
      } catch (failure) {
        if (isRefusal(failure)) throw failure;
        await reach(name, isSameSession);
        // The service's client looks into its memory, which takes a moment to catch up.
        for (const pause of [0, 1000]) {
          await wait(pause);
          if (!isSameSession()) return;
          if (await hasArrived(isIt)) return finish(message);
        }
        throw failure;
      }
    };
    try {
      await (picture ? deliver() : afterEarlier(name, deliver));
    } catch (failure) {
      if (!isSameSession()) return;
      keepMessage(name, { ...message, messageStatus: 'error' });
      showMessage({ type: 'warning', message: failureText(failure) });
    }
  }

  type Content = Pick<ChatMessage, 'text' | 'type'> & { picture?: Picture };
  const create = (content: Content): ChatMessage => ({
    _id: `${OWN_COPY}${serverNow()}-${Math.random().toString(36).slice(2)}`,
    createdAt: new Date(serverNow()),
    user: { _id: String(accountId) },
    received: true,
    ...content,
  });

  /** Each one costs a credit and rings a telephone, so after a lost answer it is looked for. */
  async function sendSms(text: string, resendMessageSid?: string) {
    const draft = resendMessageSid ? '' : textOf(name);
    const since = mayBeThereSince(draft);
    const known = new Set(messages.map(({ _id }) => _id));
    const isIt = (one: ChatMessage) =>
      one.isSMS === true &&
      one.text === text &&
      one.user._id === String(accountId) &&
      (since ? new Date(one.createdAt).getTime() >= since : !known.has(one._id));
    const sms = { message: text, conversation: name, resendMessageSid };
    await sendIfMissing(
      draft,
      () => createSMSmessage(sms),
      () => hasArrived(isIt),
    ).catch(whenLost(LOST_SMS));
  }

  async function resend(message: ChatMessage) {
    if (message.isSMS) {
      await sendSms(message.text, message._id);
      return hide(message._id);
    }
    return send({ ...message, messageStatus: undefined, createdAt: new Date(serverNow()) }, true);
  }

  return {
    /** Whoever types a failed text anew means the same one. */
    sendText(text: string) {
      const failed = messages.find(
        (one) => isOwnCopy(one) && one.messageStatus === 'error' && one.text === text,
      );
      return failed ? resend(failed) : send(create({ text, type: 'text' }));
    },
    /** One that was lost waits for "Resend": nothing goes out by itself after a new start. */
    async sendPicture(picture: Picture, isLost = false) {
      const message = create({ text: '', type: 'media', picture });
      if (isLost) keepMessage(name, { ...message, messageStatus: 'error' });
      else await send(message);
    },
    sendSms,
    resend,
  };
}
