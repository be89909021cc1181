import type { GuidedRoomProps } from './record';

export const GuidedRoom = (_: GuidedRoomProps) => null;
