import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { forgetDraft, getDraft, keepDraft, useDraft } from '@/core/forms/drafts';
import { getVehicleImageLink } from '@/core/links/fileLinks';
import { whenLostOn } from '@/core/navigation/whenLostOn';
import { isInDoubt, unlessDone, whenRefused } from '@/core/requests/failures';
import { createFormDataWithImageArrays } from '@/core/utils/formData';
import type { Picture } from '@/platform/photos';
import { deleteTicketPhoto, findVehicle, updateTicketPhotos } from '../api';
import { useVehicle } from '../data/useVehicles';
import type { TicketPhoto, ValetVehicle } from '../records';

/** How many photos a ticket has room for. */
export const MOST_PHOTOS = 9;

const TRY_AGAIN = 'No answer came. Please try again: no photo is saved twice.';
/** By then the next car may be on the screen. */
const lookAt = ({ licensePlate }: ValetVehicle) =>
  `We don’t know whether the images were saved. Please look at the photos of ${licensePlate}.`;
const NOT_SAVED = 'Failed to save images. Please try again.';

/** One that is stored, or one of this phone that is still to be saved. */
export type ConditionPhoto = { uri: string; stored?: TicketPhoto; picture?: Picture };

/** Those of the last try, by their names, and how many there are if it was done. */
type LastTry = { sent: string[]; total: number };

const NONE: Picture[] = [];

/** The photos of a car's ticket, and what is done with them. New ones wait here until they are saved. */
export function useTicketPhotos(given: ValetVehicle) {
  const navigation = useNavigation();
  const vehicle = useVehicle(given.licensePlate, given, given).data ?? given;
  const draft = `vehicle ${vehicle.id}: photos of ticket ${vehicle.ticketId}`;
  const [added, setAdded, isMine] = useDraft(draft, NONE);
  const lastTry = `${draft}, sent`;
  /** By their names: the next load of the car may take a while. */
  const [deleted, setDeleted] = useState<string[]>([]);
  const stored = (vehicle.ticketPhotos ?? []).filter(({ photo }) => !deleted.includes(photo));

  const photos: ConditionPhoto[] = [
    ...stored.map((one) => ({ uri: getVehicleImageLink(one.photo), stored: one })),
    ...added.map((picture) => ({ uri: picture.uri, picture })),
  ];

  const countStored = async () => (await findVehicle(vehicle))?.ticketPhotos?.length ?? 0;
  const sendNew = async () => {
    const before = await countStored();
    const last = getDraft<LastTry>(lastTry);
    const arrived = last?.total === before ? last.sent : [];
    const sent = added.filter(({ name }) => !arrived.includes(name));
    if (sent.length === 0) return;
    const total = before + sent.length;
    const body = createFormDataWithImageArrays({ photos: sent });
    keepDraft(lastTry, { sent: sent.map(({ name }) => name), total } satisfies LastTry);
    let hasLooked = false;
    await updateTicketPhotos(Number(vehicle.ticketId), body)
      .catch(
        unlessDone(async () => {
          const isDone = (await countStored()) === total;
          // What comes from now on is a colleague's.
          hasLooked = true;
          return isDone;
        }),
      )
      .catch((failure) => {
        if (!isInDoubt(failure) || hasLooked) forgetDraft(lastTry);
        throw failure;
      });
  };

  return {
    vehicle,
    photos,
    draft,
    hasNew: added.length > 0,
    /** What was only found here may be left here. */
    isUnsaved: isMine && added.length > 0,
    add: (picture: Picture) =>
      setAdded((now) => (stored.length + now.length < MOST_PHOTOS ? [...now, picture] : now)),

    async remove({ stored: known, picture }: ConditionPhoto) {
      if (picture) return setAdded((now) => now.filter((one) => one !== picture));
      if (!known) return;
      await deleteTicketPhoto(vehicle, known.photo).catch(
        whenRefused('Failed to remove the image. Please try again.'),
      );
      setDeleted((names) => [...names, known.photo]);
    },

    async save() {
      await sendNew()
        .catch(whenLostOn(navigation, TRY_AGAIN, lookAt(vehicle)))
        .catch(whenRefused(NOT_SAVED));
      forgetDraft(lastTry);
      // Another one may have been taken meanwhile.
      const names = added.map(({ name }) => name);
      const left = getDraft<Picture[]>(draft)?.filter(({ name }) => !names.includes(name));
      if (left?.length) keepDraft(draft, left);
      else forgetDraft(draft);
    },
  };
}
