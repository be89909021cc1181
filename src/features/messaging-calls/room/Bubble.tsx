import { StyleSheet, View } from 'react-native';
import { lazyComponent } from '@/components/lazyComponent';
import { Text } from '@/components/Text';
import { COLOR_BLUE_100, COLOR_GREY_600, COLOR_RED_100, RADIUS } from '@/components/theme/tokens';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { CallStatusIcon, isCallStatus } from '../CallStatusIcon';
import type { ChatMessage } from '../records';
import { ChatMessageImage } from './ChatMessageImage';
import type { MessageActions } from './MessageRow';

/** Few rooms have a recording, and the player is a package of its own. */
const AudioMessage = lazyComponent(
  () => import('./AudioMessage').then((module) => module.AudioMessage),
  { isPart: true },
);

type Props = { message: ChatMessage; isOwn: boolean; actions: MessageActions };

/** What was written, or what became of a call; below it a photo or a recording. */
export function Bubble({ message, isOwn, actions }: Props) {
  const { text, messageStatus, audio } = message;
  const isStaff = useAppSelector(selectUserRole) === 'Staff';
  const isCall = isCallStatus(messageStatus);
  const hasFailed = isOwn && messageStatus === 'error';

  return (
    <>
      {text !== '' && (
        <View style={[styles.bubble, isCall && styles.call, hasFailed && styles.failed]}>
          <CallStatusIcon status={messageStatus} size={messageStatus === 'Voicemail' ? 20 : 16} />
          <Text size="large" selectable style={styles.text}>
            {text}
          </Text>
        </View>
      )}
      <ChatMessageImage message={message} onImagePress={actions.onImagePress} />
      {isStaff && audio && <AudioMessage message={message} audio={audio} />}
    </>
  );
}

const styles = StyleSheet.create({
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    maxWidth: '92%',
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: RADIUS.large,
    borderWidth: 1,
    borderColor: 'transparent',
    backgroundColor: COLOR_GREY_600,
  },
  call: { backgroundColor: COLOR_BLUE_100, borderColor: COLOR_BLUE_100 },
  failed: { backgroundColor: COLOR_RED_100 },
  // A long word, such as a link, breaks instead of running out.
  text: { flexShrink: 1, minWidth: 0 },
});
