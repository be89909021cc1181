import type { IntercomDoor } from './records';

/** Empty for a door that the intercom doesn't list. */
export const getDeviceNameById = (doors: IntercomDoor[], id: string | undefined) =>
  doors.find((door) => door.id === id)?.attributes.name ?? '';
