import type { OpenRoomProps } from './record';

export const OpenRoom = (_: OpenRoomProps) => null;
