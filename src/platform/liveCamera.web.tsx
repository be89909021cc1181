import { useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import { Text, View } from 'react-native';
import { DeviceCamera, type LiveCameraProps } from './deviceCamera';
import { hasStandIn } from './standIn';

export type { LiveCameraHandle, LiveCameraProps } from './deviceCamera';

/** On a developer's machine, a browser without a camera takes pictures that are drawn. */
export function LiveCamera(props: LiveCameraProps) {
  const [isMissing, setIsMissing] = useState(false);
  if (isMissing) return <DemoCamera {...props} />;
  const fail = () => (hasStandIn() ? setIsMissing(true) : props.onFailure());
  return <DeviceCamera {...props} onFailure={fail} />;
}

const COLORS = ['#54868a', '#8a6f54', '#6a5e8a', '#8a5462'];
let taken = 0;

function DemoCamera({ ref, onReady }: LiveCameraProps) {
  const tell = useEffectEvent(onReady);
  useEffect(() => tell(), []);
  useImperativeHandle(ref, () => ({
    async takePhoto() {
      const [width, height] = [800, 800];
      const canvas = Object.assign(document.createElement('canvas'), { width, height });
      const context = canvas.getContext('2d');
      if (!context) throw new Error('The picture could not be drawn');
      context.fillStyle = COLORS[taken % COLORS.length];
      context.fillRect(0, 0, width, height);
      taken += 1;
      context.fillStyle = '#ffffff';
      context.font = '88px sans-serif';
      context.textAlign = 'center';
      context.fillText(`Demo photo ${taken}`, width / 2, height / 2);
      return { uri: canvas.toDataURL('image/jpeg'), width, height };
    },
  }));
  return (
    <View
      testID="demoCamera"
      style={{
        flex: 1,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: '#3c3c3c',
      }}
    >
      <Text style={{ color: '#ffffff', textAlign: 'center' }}>
        This browser has no camera: it takes demo pictures.
      </Text>
    </View>
  );
}
