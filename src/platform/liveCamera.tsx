export type { LiveCameraHandle, LiveCameraProps } from './deviceCamera';
/** The picture of the back camera, which takes photos. It fills its place. */
export { DeviceCamera as LiveCamera } from './deviceCamera';
