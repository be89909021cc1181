import { useIsFocused } from '@react-navigation/native';
import { useState, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Note } from '@/components/Note';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { useCameraPermission } from '@/core/utils/useCameraPermission';
import { LiveCamera, type LiveCameraHandle } from '@/platform/liveCamera';

type Props = { camera: RefObject<LiveCameraHandle | null> };

/** The camera runs only while its screen is in front. */
export function CameraPreview({ camera }: Props) {
  const isInFront = useIsFocused();
  const { hasPermission, permissionChecked, request } = useCameraPermission();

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
  return isInFront && <Preview camera={camera} />;
}

function Preview({ camera }: Props) {
  const [state, setState] = useState<'starting' | 'ready' | 'failed'>('starting');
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
      <LiveCamera
        // While it starts, it can't take a photo.
        ref={state === 'ready' ? camera : undefined}
        onReady={() => setState('ready')}
        onFailure={() => setState('failed')}
      />
      {state === 'starting' && <Loading style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({
  preview: { ...StyleSheet.absoluteFill },
  failure: { backgroundColor: COLOR_BASE_WHITE },
});
