import { getDraft } from '@/core/forms/drafts';
import type {
  MaintenancePicture,
  MaintenanceRequestRecord,
} from '@/features/maintenance-requests/records';

type Photos = MaintenancePicture[];
/** From the phone. Those that the server has are names. */
export type NewPhoto = Exclude<MaintenancePicture, string>;
type Edits = { added: NewPhoto[]; removed?: Photos };

/** What was added and removed on this phone, done to the photos that an order has by now. */
export function withEdits(stored: Photos | null | undefined, { added, removed = [] }: Edits) {
  const names = (stored ?? []).filter((photo) => typeof photo === 'string');
  // An earlier try may have brought one, and its answer got lost.
  const isThere = ({ name }: NewPhoto) => name && names.some((one) => one.endsWith(name));
  return [
    ...(stored ?? []).filter((photo) => !removed.includes(photo)),
    ...added.filter((photo) => !isThere(photo)),
  ];
}

export const photosBeforeDraft = (id: number) => `order ${id}: photos before`;

/** What was added before the repair and not saved belongs to the finished order all the same. */
export function unsavedPhotosBefore({ id, beforeRepairPhotos }: MaintenanceRequestRecord) {
  const added = getDraft<NewPhoto[]>(photosBeforeDraft(id));
  return added?.length ? { beforeRepairPhotos: withEdits(beforeRepairPhotos, { added }) } : {};
}
