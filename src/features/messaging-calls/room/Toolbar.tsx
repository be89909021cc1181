import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { useKeepClear } from '@/components/overlay/keepClear';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_RED_500 } from '@/components/theme/tokens';
import { config } from '@/core/config';
import { showMessage } from '@/core/flashMessage';
import { beginTry, useDraft } from '@/core/forms/drafts';
import { useRequest } from '@/core/requests/useRequest';
import { useSubmit } from '@/core/requests/useSubmit';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import type { Picture } from '@/platform/photos';
import { getSMScounter } from '../data/chatMirror';
import { getChatTypeFromConversation, isChatTypeMRTQ } from '../data/conversationNames';
import { textOf } from '../data/unsent';
import { useChatInboxes } from '../data/useChatInboxes';
import { ChatActions, MessageType } from './ChatActions';
import { Composer } from './Composer';

type Props = {
  name: string;
  /** Of the resident; their SMS are paid by it. */
  buildingId: number | undefined;
  /** The resident's last text. */
  lastMessage: string;
  /** It came from a telephone, which may be all that the resident has. */
  isLastSMS: boolean;
  onSendText: (text: string) => void;
  /** Rejects when it hasn't gone out. */
  onSendSms: (text: string) => Promise<unknown>;
  onSendPicture: (picture: Picture, isLost?: boolean) => void;
};

const PHOTO_AS_CHAT = 'Photos are sent as chat messages. People without the app don’t get them.';

/** The inbox of the team that the conversation is with; undefined until it is known. Residents have none. */
function useInbox(name: string) {
  const { data: inboxes } = useChatInboxes();
  const type = isChatTypeMRTQ(name) ? 'MT' : getChatTypeFromConversation(name);
  return inboxes && (inboxes.find((inbox) => inbox.type === type) ?? null);
}

/** Where somebody writes. A text stays until it has gone out, even when the room is left. */
export function Toolbar(props: Props) {
  const { name, buildingId, lastMessage, isLastSMS, onSendText, onSendSms, onSendPicture } = props;
  const draft = textOf(name);
  const [text, setText] = useDraft(draft, '');
  const [chosenType, setTypeOfMessage] = useState<MessageType>();
  const inbox = useInbox(name);
  const keepClear = useKeepClear();
  const mayWriteSMS = useAppSelector(selectUserRole) === 'Staff' && !isChatTypeMRTQ(name);
  const canSendSMS = mayWriteSMS && Boolean(inbox?.enableSMS && inbox.phone);
  // Until the inbox is known: where one has come in, one can go out.
  const isAnsweredBySMS = mayWriteSMS && isLastSMS && (canSendSMS || inbox === undefined);
  const typeOfMessage = chosenType ?? (isAnsweredBySMS ? MessageType.SMS : MessageType.CHAT);
  const { data: credits } = useRequest(
    () => getSMScounter(buildingId ?? 0),
    canSendSMS && buildingId ? buildingId : null,
  );
  /** Each costs a credit. The count that was read doesn't follow at once. */
  const [sentSMS, setSentSMS] = useState(0);

  const sms = useSubmit(
    async (message: string) => {
      await onSendSms(message);
      setSentSMS((before) => before + 1);
    },
    { draft },
  );
  const send = () => {
    if (typeOfMessage === MessageType.SMS) return sms.submit(text.trim());
    onSendText(text.trim());
    // Other tabs drop it, too: it was sent, and not given up.
    beginTry(draft)('accepted');
  };
  const sendPicture = (picture: Picture, isLost?: boolean) => {
    onSendPicture(picture, isLost);
    if (typeOfMessage === MessageType.SMS) showMessage({ type: 'warning', message: PHOTO_AS_CHAT });
  };

  if (typeOfMessage === MessageType.SMS && credits !== undefined && credits <= sentSMS) {
    return (
      <View ref={keepClear} style={[styles.toolbar, styles.outOfCredits]}>
        <Text style={styles.warning}>
          You ran out of SMS credits. Please add more credits to your account by credit card or
          contact {config.SUPPORT_EMAIL} to upgrade your plan.
        </Text>
        <Button light style={styles.chat} onPress={() => setTypeOfMessage(MessageType.CHAT)}>
          Send as chat
        </Button>
      </View>
    );
  }
  return (
    <View ref={keepClear} style={styles.toolbar}>
      <Composer text={text} onChangeText={setText} onSend={send} isSending={sms.isSubmitting} />
      <ChatActions
        currentText={text}
        changeCurrentText={setText}
        onSend={sendPicture}
        lastMessage={lastMessage}
        replies={inbox === undefined ? undefined : (inbox?.customReplies ?? [])}
        canSendSMS={canSendSMS}
        typeOfMessage={typeOfMessage}
        setTypeOfMessage={setTypeOfMessage}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  toolbar: {
    backgroundColor: COLOR_BASE_WHITE,
    boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.08)',
  },
  outOfCredits: { padding: 16, gap: 12 },
  warning: { lineHeight: 20, color: COLOR_RED_500 },
  chat: { minHeight: 44 },
});
