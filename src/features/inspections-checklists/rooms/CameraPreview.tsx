import { useIsFocused } from '@react-navigation/native';
import { useState, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Note } from '@/components/Note';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { useCameraPermission } from '@/core/utils/useCameraPermission';
import { LiveCamera, type LiveCameraHandle } from '@/platform/liveCamera';

/** The camera runs only while its screen is in front. */
export function CameraPreview({ camera }: { camera: RefObject<LiveCameraHandle | null> }) {
  const isInFront = useIsFocused();
  const { hasPermission, permissionChecked, request } = useCameraPermission();
  const [state, setState] = useState<'starting' | 'ready' | 'failed'>('starting');

  if (!permissionChecked) return <Loading />;
  if (!hasPermission) {
    return (
      <Note
        text="Photos are taken with the camera, which this app may not use yet."
        action="Allow camera"
        onPress={request}
      />
    );
  }
  if (state === 'failed') {
    return (
      <LoadFailure
        error="The camera could not be started."
        onRetry={() => setState('starting')}
        style={styles.failure}
      />
    );
  }
  return (
    <View style={styles.preview}>
      {isInFront && (
        <LiveCamera
          ref={camera}
          onReady={() => setState('ready')}
          onFailure={() => setState('failed')}
        />
      )}
      {state === 'starting' && <Loading style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({
  preview: { ...StyleSheet.absoluteFill },
  failure: { backgroundColor: COLOR_BASE_WHITE },
});
