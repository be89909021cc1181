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
  sendPhotos: (roomId: number, itemId: number, photos: FormData) => Promise<string[]>;
};

type RoomScreenProps = {
  record: RoomsRecord;
  roomId: number;
  /** Only what was sent back can be changed. */
  revisionMode?: boolean;
  /** Shows another room on the same screen. */
  openRoom: (roomId: number) => void;
  /** Leads on when the last room is saved. */
  onFinish: () => void;
};

/** All items of a room at once. */
export type OpenRoomProps = RoomScreenProps;

/** One item after the other. */
export type GuidedRoomProps = RoomScreenProps & {
  /** The item that is shown; none shows the list of the room's items. */
  itemId?: number | null;
  /** Photos of that item which the camera couldn't send. */
  unsentPhotos?: Picture[];
  openItem: (itemId: number | null) => void;
  openCamera: (item: RoomItem) => void;
  onClose: () => void;
};

export type RoomCameraProps = {
  record: RoomsRecord;
  roomId: number;
  item: RoomItem;
  /** Leads on to the item, with the photos that couldn't be sent. */
  onDone: (unsentPhotos?: Picture[]) => void;
};
