import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Note } from '@/components/Note';
import { Text } from '@/components/Text';
import { COLOR_BASE_BLACK, COLOR_BLACK_500 } from '@/components/theme/tokens';
import { useCameraPermission } from '@/core/utils/useCameraPermission';
import { Scanner } from '@/platform/scanner';

export type CodeCameraProps = {
  /** Says whether it was one that is looked for. */
  onCode: (code: string) => boolean;
};

/** Looks for codes with the camera, if the person lets it. */
export function CodeCamera({ onCode }: CodeCameraProps) {
  const { hasPermission, permissionChecked, request } = useCameraPermission();
  const [camera, setCamera] = useState<'starting' | 'ready' | 'failed'>('starting');

  if (!permissionChecked) return <Loading />;
  if (!hasPermission) {
    return (
      <Note
        text="Codes are read with the camera, which this app may not use yet."
        action="Allow camera"
        onPress={request}
      />
    );
  }
  if (camera === 'failed') {
    return (
      <LoadFailure error="The camera could not be started." onRetry={() => setCamera('starting')} />
    );
  }
  return (
    <View style={styles.page}>
      <Text size="title" accessibilityRole="header">
        Scan Label
      </Text>
      <View style={styles.frame}>
        <Scanner
          onReady={() => setCamera('ready')}
          onFailure={() => setCamera('failed')}
          onCode={onCode}
        />
        {camera === 'starting' && <Loading style={StyleSheet.absoluteFill} />}
      </View>
      <Text style={styles.hint}>(Wait until scan is complete)</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16 },
  frame: {
    width: 330,
    maxWidth: '100%',
    height: 280,
    overflow: 'hidden',
    backgroundColor: COLOR_BASE_BLACK,
  },
  hint: { color: COLOR_BLACK_500 },
});
