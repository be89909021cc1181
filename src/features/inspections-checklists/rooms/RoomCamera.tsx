import type { RoomCameraProps } from './record';

export const RoomCamera = (_: RoomCameraProps) => null;
