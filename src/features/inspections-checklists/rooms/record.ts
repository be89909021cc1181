import type { Picture } from '@/platform/photos';
import type { InspectionRoom, RoomItem } from '../records';

/**
 * What somebody walks through, room by room: a resident's checklist or an inspection. The room
 * screens and the camera know no more of it than this.
 */
export type RoomsRecord = {
  kind: 'checklist' | 'inspection';
  id: number;
  rooms: InspectionRoom[];
  /**
   * Sends the rooms as `change` makes them of the newest ones that there are, and resolves with the
   * rooms of the answer when it is in the store.
   */
  saveRooms: (change: (rooms: InspectionRoom[]) => InspectionRoom[]) => Promise<InspectionRoom[]>;
  /** Sends new photos of an item, and resolves with all the images that it has then. */
  sendPhotos: (roomId: number, itemId: number, photos: Picture[]) => Promise<string[]>;
};

type RoomScreenProps = {
  record: RoomsRecord;
  /** Only what was sent back can be changed. */
  revisionMode?: boolean;
  /** Leads on when the last room is saved. */
  onFinish: () => void;
};

/** All items of a room at once. */
export type OpenRoomProps = RoomScreenProps & {
  roomId: number;
  /** Shows another room on the same screen. */
  openRoom: (roomId: number) => void;
};

/** Where somebody is who is led from item to item, as the parameters of the screen tell it. */
export type GuidedPlace = {
  selectedRoomId: number;
  /** None shows the items of the room. */
  showSpecificRoomItemId?: number | null;
};

/** One item after the other. */
export type GuidedRoomProps = RoomScreenProps & { place: GuidedPlace; onClose: () => void };

export type RoomCameraProps = {
  record: RoomsRecord;
  roomId: number;
  item: RoomItem;
  /** Leads on to the item. */
  onDone: () => void;
};
