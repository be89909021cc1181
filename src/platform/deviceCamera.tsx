import { CameraView } from 'expo-camera';
import { useImperativeHandle, useRef, type Ref } from 'react';
import type { RawPhoto } from './photos';

export type LiveCameraHandle = { takePhoto(): Promise<RawPhoto> };
export type LiveCameraProps = {
  ref?: Ref<LiveCameraHandle>;
  onReady: () => void;
  /** There is no camera, or it could not be started. */
  onFailure: () => void;
};

export function DeviceCamera({ ref, onReady, onFailure }: LiveCameraProps) {
  const camera = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({
    async takePhoto() {
      const photo = await camera.current?.takePictureAsync({ quality: 1 });
      if (!photo) throw new Error('The camera took no photo');
      return { uri: photo.uri, width: photo.width, height: photo.height };
    },
  }));
  return (
    <CameraView
      ref={camera}
      testID="liveCamera"
      facing="back"
      flash="off"
      mute
      onCameraReady={onReady}
      onMountError={onFailure}
      style={{ flex: 1 }}
    />
  );
}
