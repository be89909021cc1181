import { CopyIcon } from 'phosphor-react-native/src/icons/Copy';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_600,
  COLOR_BLUE_700,
  COLOR_GREY_300,
  COLOR_GREY_600,
  COLOR_RED_100,
  COLOR_RED_500,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import { clipboard } from '@/platform/clipboard';
import { getFullTranscription } from '../api';
import type { ChatMessage } from '../records';
import { ChatAudioPlayer } from './ChatAudioPlayer';

type Props = { message: ChatMessage; audio: string };

/** A voicemail: the recording and the beginning of what was said. */
export function AudioMessage({ message, audio }: Props) {
  const { _id: id, audioDuration, transcriptionUrl, transcriptionBegin = '', emergency } = message;
  const showAll = () =>
    NavigationService.push(SCREEN_NAMES.APP_VOICEMAIL_TRANSCRIPTION_MODAL, {
      url: transcriptionUrl ?? '',
    });
  const { submit: copy } = useSubmit(async () => {
    const text = transcriptionUrl && (await getFullTranscription(transcriptionUrl));
    await clipboard.copy(text || transcriptionBegin);
  });

  return (
    <View style={styles.voicemail}>
      {emergency && (
        <Text size="caption" style={styles.emergency}>
          ! Emergency
        </Text>
      )}
      <View style={styles.box}>
        <ChatAudioPlayer track={{ id, url: audio, duration: audioDuration }} />
        <View style={styles.divider} />
        <View style={styles.heading}>
          <Text size="caption" style={styles.title}>
            TRANSCRIPT
          </Text>
          <Touchable accessibilityLabel="Copy the transcript" style={styles.copy} onPress={copy}>
            <CopyIcon size={18} color={COLOR_BLACK_600} />
          </Touchable>
        </View>
        <Text numberOfLines={2}>{transcriptionBegin}</Text>
        {transcriptionUrl && (
          <Touchable style={styles.more} onPress={showAll}>
            <Text style={styles.moreLabel}>View more</Text>
          </Touchable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  voicemail: { width: '92%', marginTop: 6, gap: 6 },
  emergency: {
    alignSelf: 'flex-start',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: RADIUS.medium,
    color: COLOR_RED_500,
    backgroundColor: COLOR_RED_100,
  },
  box: {
    padding: 12,
    paddingBottom: 0,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: COLOR_GREY_600,
    backgroundColor: COLOR_BASE_WHITE,
  },
  divider: { height: 1, marginTop: 8, backgroundColor: COLOR_GREY_300 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontWeight: '600', color: COLOR_BLACK_600 },
  copy: { width: 44, height: 44, marginRight: -12, alignItems: 'center', justifyContent: 'center' },
  more: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
  moreLabel: { color: COLOR_BLUE_700 },
});
