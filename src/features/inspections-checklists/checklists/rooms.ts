import { listOf } from '@/core/api/lists';
import type { AssignedChecklist, InspectionRoom } from '../records';

export const roomsOf = ({ rooms }: AssignedChecklist): InspectionRoom[] =>
  listOf(rooms).map((room) => ({ ...room, roomItems: listOf(room.roomItems) }));
