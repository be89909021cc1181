import { useState } from 'react';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { leave, SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { outdated } from '@/core/requests/answers';
import { RequestFailure, whenLost, whenRefused } from '@/core/requests/failures';
import { useRequest } from '@/core/requests/useRequest';
import { useSaveOver } from '@/core/requests/useSaveOver';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppSelector } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import {
  checkInPasses,
  editCheckInPasses,
  getGuestPassDetails,
  getNewVisits,
  getVisit,
} from '../api';
import { addOnce } from '../data/addOnce';
import type { GuestPassVisit, Party } from '../records';

const LOST = 'No answer came. Please try again: nobody is checked in twice.';

const NOBODY: Party = { guestCount: 0, householdMembersIds: [] };

const partyOf = ({ guestCount, householdMembers }: GuestPassVisit): Party => ({
  guestCount,
  householdMembersIds: (householdMembers ?? []).flatMap(({ clientId }) => clientId?.id ?? []),
});

/** A party at the desk: a new one, or that of a visit to be corrected. */
export function useGuestPassDetails({ route, navigation }: ScreenProps<'PassDetails'>) {
  const { detailsData, code, visit } = route.params;
  const buildingId = Number(useAppSelector(selectBuildingIdFromSession));
  const saveOver = useSaveOver<Party>();
  // After each try the passes are counted anew: a colleague may have checked in the same household.
  const { data = detailsData } = useRequest(
    async () => (await getGuestPassDetails(code)).data,
    ['visits/pass', code],
    { initial: detailsData },
  );
  const read = async () => (visit ? partyOf(await getVisit(visit, buildingId)) : NOBODY);
  const { data: present = NOBODY } = useRequest(
    read,
    visit ? ['visits', 'party', visit.id] : null,
    {
      initial: visit && partyOf(visit),
    },
  );

  /** Who has come with this pass before. After a lost answer the app looks for one more. */
  const { data: earlier } = useRequest(
    () => getNewVisits(code, buildingId, serverNow()),
    visit ? null : ['visits', 'new', code],
  );

  /** The party with which a correction began, or a new check-in; and what is to become of it. */
  const [shown, setShown] = useState(visit ? undefined : NOBODY);
  const [wanted, setWanted] = useState(NOBODY);
  const party = shown ? wanted : present;
  const known = shown ?? present;
  const isSame = JSON.stringify(party) === JSON.stringify(known);
  const availablePasses = data.totalPasses - data.usedPasses;

  /** Another desk may have used up the passes meanwhile. Then no more guests stay than can come in. */
  const tellRefusal = (text: string) => async (failure: unknown) => {
    if (!(failure instanceof RequestFailure && failure.outcome === 'refused')) throw failure;
    const newest = await getGuestPassDetails(code).catch(() => ({ data }));
    const { totalPasses, usedPasses } = newest.data;
    const most = Math.max(0, totalPasses - usedPasses + known.guestCount);
    if (wanted.guestCount <= most) return whenRefused(text)(failure);
    setWanted({ ...wanted, guestCount: most });
    const lowered = 'There are fewer guest passes left. Please look at the number of guests.';
    return whenRefused(lowered)(failure);
  };

  const correct = async ({ id }: GuestPassVisit) => {
    const send = (newest: Party) =>
      editCheckInPasses(newest, id).catch(tellRefusal('Unable to edit. Please try again later.'));
    await saveOver({ shown: known, wanted, read, send }).catch((failure) => {
      // The log tells what somebody else has done.
      outdated('visits');
      throw failure;
    });
    showMessage({ type: 'success', message: 'Operation successful' });
    leave(navigation);
  };
  const checkIn = async () => {
    const now = serverNow();
    await addOnce({
      place: `pass ${code}`,
      values: wanted,
      // Without them, an earlier visit would pass for this one.
      known: earlier ?? (await getNewVisits(code, buildingId, now)),
      find: async (isNew) => (await getNewVisits(code, buildingId, now)).find(isNew),
      add: () => checkInPasses(wanted, data.client.id),
      correct: ({ id }) => editCheckInPasses(wanted, id),
    })
      .catch(whenLost(LOST))
      .catch(tellRefusal('Unable to complete check-in. Please try again later.'));
    showMessage({ type: 'success', message: 'Check-In was successful' });
    if (!navigation.isFocused()) return;
    navigation.navigate(SCREEN_NAMES.APP_SCAN_PASS, undefined, { pop: true });
  };
  const { submit, isSubmitting } = useSubmit(() => (visit ? correct(visit) : checkIn()), {
    about: visit ? `visit ${visit.id}` : `pass ${code}`,
  });

  return {
    detailsData: data,
    availablePasses,
    /** The guests of the visit itself can stay. */
    maxGuests: availablePasses + known.guestCount,
    members: party.householdMembersIds,
    toggleMember: (id: number) =>
      setWanted(({ householdMembersIds: ids, ...rest }) => ({
        ...rest,
        householdMembersIds: ids.includes(id) ? ids.filter((one) => one !== id) : [...ids, id],
      })),
    guestCount: party.guestCount,
    setGuestCount: (update: (count: number) => number) =>
      setWanted((before) => ({ ...before, guestCount: update(before.guestCount) })),
    isLocked: !shown,
    edit: () => {
      setShown(present);
      setWanted(present);
    },
    canSubmit: !visit || !isSame,
    submit,
    isSubmitting,
  };
}
