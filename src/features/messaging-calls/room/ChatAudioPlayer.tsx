import { CheckIcon } from 'phosphor-react-native/src/icons/Check';
import { DownloadSimpleIcon } from 'phosphor-react-native/src/icons/DownloadSimple';
import { PauseIcon } from 'phosphor-react-native/src/icons/Pause';
import { PlayIcon } from 'phosphor-react-native/src/icons/Play';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_GREY_600, COLOR_PRIMARY, RADIUS } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useSubmit } from '@/core/requests/useSubmit';
import { useSound } from '@/platform/sound';
import { downloadSound } from '@/platform/soundFile';
import { toClock } from '../data/toClock';

type Track = { id: string; url: string; duration?: number };

export function ChatAudioPlayer({ track }: { track: Track }) {
  const { id, url, duration } = track;
  const [file, setFile] = useState<string>();
  const [share, setShare] = useState(0);
  const [source, setSource] = useState(url);
  const sound = useSound(source);
  const length = sound.length || duration || 1;
  // What is being listened to goes on: the file takes over from the start.
  const isAtStart = sound.position === 0 || Math.round(sound.position) >= Math.round(length);
  if (file && source !== file && !sound.isPlaying && isAtStart) setSource(file);

  const download = useSubmit(async () => setFile(await downloadSound(id, url, setShare)), {
    fallback: 'The recording could not be downloaded.',
  });

  return (
    <View testID="chatAudioPlayer" style={styles.row}>
      <View testID="audioControls">
        {sound.isBuffering ? (
          <View style={styles.button}>
            <ActivityIndicator testID="bufferingIndicator" size="small" color={COLOR_PRIMARY} />
          </View>
        ) : (
          <Touchable
            testID={sound.isPlaying ? 'pauseButton' : 'playButton'}
            accessibilityLabel={sound.isPlaying ? 'Pause' : 'Play'}
            style={styles.button}
            onPress={sound.isPlaying ? sound.pause : sound.play}
          >
            {sound.isPlaying ? (
              <PauseIcon size={18} weight="fill" color={COLOR_PRIMARY} />
            ) : (
              <PlayIcon size={18} weight="fill" color={COLOR_PRIMARY} />
            )}
          </Touchable>
        )}
      </View>
      <Text testID="timeProgress" size="caption" style={styles.time}>
        {sound.hasFailed ? 'Not available' : `${toClock(sound.position)} / ${toClock(length)}`}
      </Text>
      <View testID="progressBar" style={styles.bar}>
        <View
          testID="progressDot"
          style={[styles.dot, { left: `${Math.min(sound.position / length, 1) * 100}%` }]}
        />
      </View>
      {file ? (
        <View role="img" aria-label="Downloaded" style={styles.button}>
          <CheckIcon size={18} color={COLOR_PRIMARY} />
        </View>
      ) : (
        <Touchable
          testID={download.isSubmitting ? 'downloadIndicator' : 'downloadButton'}
          accessibilityLabel="Download"
          style={styles.button}
          onPress={download.submit}
        >
          {download.isSubmitting ? (
            <Text size="caption">{Math.round(share * 100)}%</Text>
          ) : (
            <DownloadSimpleIcon size={18} color={COLOR_PRIMARY} />
          )}
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  button: {
    width: 44,
    height: 44,
    marginHorizontal: -6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  time: { marginHorizontal: 8, color: COLOR_PRIMARY, fontVariant: ['tabular-nums'] },
  bar: { flex: 1, height: 2, marginHorizontal: 8, backgroundColor: COLOR_GREY_600 },
  dot: {
    position: 'absolute',
    top: -4,
    width: 10,
    height: 10,
    marginLeft: -5,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_PRIMARY,
  },
});
