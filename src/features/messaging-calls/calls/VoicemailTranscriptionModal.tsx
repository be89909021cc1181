import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import type { ScreenProps } from '@/core/navigation';
import { useRequest } from '@/core/requests/useRequest';
import { getFullTranscription } from '../api';
import { DialogScreen, dialogStyles } from '../DialogScreen';
import { useCloseScreen } from './useCloseScreen';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_VOICEMAIL_TRANSCRIPTION_MODAL: { url: string };
  }
}

/** All that somebody said to the voicemail, or in a recorded call. */
export function VoicemailTranscriptionModal({
  route,
}: ScreenProps<'APP_VOICEMAIL_TRANSCRIPTION_MODAL'>) {
  const { url } = route.params;
  const close = useCloseScreen();
  const { data, error, reload } = useRequest(() => getFullTranscription(url));

  return (
    <DialogScreen title="Call/Voicemail Transcript" hasScrollableContent>
      {error ? (
        <LoadFailure error={error} onRetry={reload} />
      ) : data === undefined ? (
        <Loading isSmall />
      ) : (
        <ScrollView testID="voicemailTranscriptionText" style={styles.transcript}>
          <Text size="large" selectable>
            {data}
          </Text>
        </ScrollView>
      )}
      <Button
        testID="voicemailTranscriptionCloseButton"
        style={dialogStyles.button}
        onPress={close}
      >
        Close
      </Button>
    </DialogScreen>
  );
}

const styles = StyleSheet.create({ transcript: { flexShrink: 1, marginVertical: 16 } });
