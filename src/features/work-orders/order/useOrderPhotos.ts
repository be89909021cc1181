import { useState } from 'react';
import type {
  MaintenancePicture,
  MaintenanceRequestRecord,
} from '@/features/maintenance-requests/records';
import { withEdits, type NewPhoto } from '../data/orderPhotos';
import { useShown } from './StepDialog';

type Options = {
  order: MaintenanceRequestRecord;
  field: 'beforeRepairPhotos' | 'jobSummaryPhotos';
  isOpen: boolean;
  /** Only these wait as a draft: others may change the rest meanwhile. */
  added: NewPhoto[];
  setAdded: (added: NewPhoto[]) => void;
};

/** The photos of an order in a dialog that adds some and removes others. */
export function useOrderPhotos({ order, field, isOpen, added, setAdded }: Options) {
  const before = useShown(order, isOpen)[field] ?? [];
  const [removed, setRemoved] = useState<MaintenancePicture[]>([]);
  const photosOf = (now: MaintenanceRequestRecord) => withEdits(now[field], { added, removed });

  return {
    photos: photosOf(order),
    /** The same in the order as it is by now. */
    photosOf,
    changePhotos(after: MaintenancePicture[]) {
      setAdded(after.filter((photo) => typeof photo !== 'string'));
      setRemoved(before.filter((photo) => !after.includes(photo)));
    },
  };
}
