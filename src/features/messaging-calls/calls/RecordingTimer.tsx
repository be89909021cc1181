import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_RED_500 } from '@/components/theme/tokens';
import { toClock } from '../data/toClock';

const SECOND = 1000;

/** How long the call has been recorded. */
export function RecordingTimer() {
  const [start] = useState(() => performance.now());
  const [seconds, setSeconds] = useState(0);
  useEffect(() => {
    // Read from the clock: in the background the phone holds timers up.
    const count = () => setSeconds(Math.round((performance.now() - start) / SECOND));
    const timer = setInterval(count, SECOND);
    return () => clearInterval(timer);
  }, [start]);

  return (
    <View style={styles.row}>
      <Text size="large" testID="timer">
        {toClock(seconds)}
      </Text>
      <Text size="large" style={styles.recording}>
        • Recording
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  recording: { color: COLOR_RED_500 },
});
