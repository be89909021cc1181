import { format } from 'date-fns/format';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { useKeepClear } from '@/components/overlay/keepClear';
import { Text } from '@/components/Text';
import {
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_BLUE_700,
  COLOR_GREEN_600,
  COLOR_RED_500,
  COLOR_RED_800,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useSubmit } from '@/core/requests/useSubmit';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getTrimmedString } from '@/core/utils/text';
import type { ChatMessage } from '../records';
import type { MessageActions } from './MessageRow';

type Props = {
  message: ChatMessage;
  isOwn: boolean;
  /** Of the author. */
  name: string;
  /** No newer message of the same kind follows. */
  endsRun: boolean;
  actions: MessageActions;
};

export function MessageFooter({ message, isOwn, name, endsRun, actions }: Props) {
  const { createdAt, isSMS, isPending, messageStatus, emergency } = message;
  const role = useAppSelector(selectUserRole);

  if (isOwn && messageStatus === 'error') {
    return <Failure message={message} onResend={actions.onResend} />;
  }
  // Only its author can send it again, but no colleague may believe that it has arrived.
  if (messageStatus === 'error' && role !== 'Client') {
    return (
      <Text size="caption" style={styles.error}>
        {getTrimmedString(name)} at {format(new Date(createdAt), 'hh:mm a')}, Not delivered
      </Text>
    );
  }
  return (
    <>
      {endsRun && (
        <Text size="caption" style={styles.footer}>
          {isOwn ? 'You' : getTrimmedString(name)} at {format(new Date(createdAt), 'hh:mm a')}
          {isPending ? ',  Sending…' : ',  Sent as '}
          {!isPending && (
            <Text style={isSMS ? styles.sms : styles.chat}>{isSMS ? 'SMS' : 'CHAT'}</Text>
          )}
        </Text>
      )}
      {role === 'Staff' && messageStatus === 'Voicemail' && emergency && (
        <View style={styles.buttons}>
          <Button
            style={[styles.button, styles.dark]}
            placeholderStyle={styles.darkLabel}
            onPress={() => actions.onNewRequest(message._id)}
          >
            Create Request
          </Button>
          <Button
            bordered
            style={styles.button}
            placeholderStyle={styles.label}
            onPress={() => actions.onDeescalation(message._id)}
          >
            Set as Non-Emergency
          </Button>
        </View>
      )}
    </>
  );
}

function Failure({ message, onResend }: Pick<MessageActions, 'onResend'> & Pick<Props, 'message'>) {
  const keepClear = useKeepClear();
  const about = `message ${message._id}`;
  const { submit, isSubmitting } = useSubmit(() => onResend(message), { about });
  return (
    <View ref={keepClear} style={styles.failure}>
      <Text size="caption" style={isSubmitting ? styles.footer : styles.error}>
        {isSubmitting ? 'Sending…' : 'Error sending.'}
      </Text>
      {!isSubmitting && (
        <Touchable hitSlop={8} onPress={submit}>
          <Text size="caption" style={styles.resend}>
            Resend
          </Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { marginTop: 2, color: COLOR_BLACK_500 },
  sms: { color: COLOR_GREEN_600 },
  chat: { color: COLOR_BLUE_700 },
  failure: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 28 },
  error: { color: COLOR_RED_500 },
  resend: { color: COLOR_RED_800, fontWeight: '600', textDecorationLine: 'underline' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 8 },
  button: {
    minHeight: 44,
    maxWidth: '100%',
    paddingHorizontal: 12,
    borderRadius: RADIUS.medium,
    borderColor: COLOR_BLACK_800,
  },
  dark: { backgroundColor: COLOR_BLACK_800 },
  darkLabel: { fontSize: 14, color: '#ffffff' },
  label: { fontSize: 14, color: COLOR_BLACK_800 },
});
