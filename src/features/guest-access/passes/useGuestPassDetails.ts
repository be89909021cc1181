import { useState } from 'react';
import { swallowPresses } from '@/components/overlay/layers';
import { showMessage } from '@/core/flashMessage';
import { leave, SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { RequestFailure } from '@/core/requests/failures';
import { useRequest } from '@/core/requests/useRequest';
import { useSubmit } from '@/core/requests/useSubmit';
import { checkInPasses, editCheckInPasses, getGuestPassDetails } from '../api';

const IN_DOUBT =
  "We don't know whether the check-in went through. Please look at the check-ins before you try again.";

/** A party at the desk: a new one, or that of a visit to be corrected. */
export function useGuestPassDetails({ route, navigation }: ScreenProps<'PassDetails'>) {
  const { detailsData, code, visit } = route.params;
  // After each try the passes are counted anew: a colleague may have checked in the same household.
  const { data = detailsData } = useRequest(
    async () => (await getGuestPassDetails(code)).data,
    ['visits/pass', code],
    { initial: detailsData },
  );
  const known = (visit?.householdMembers ?? []).flatMap(({ clientId }) => clientId?.id ?? []);
  const [members, setMembers] = useState(known);
  const knownCount = visit?.guestCount ?? 0;
  const [guestCount, setGuestCount] = useState(knownCount);
  const [isEditMode, setIsEditMode] = useState(false);

  const isSame = guestCount === knownCount && String(members) === String(known);
  const availablePasses = data.totalPasses - data.usedPasses;

  /** Another desk may have used up the passes meanwhile. Then no more guests stay than can come in. */
  const tellRefusal = async (text: string): Promise<never> => {
    const { totalPasses, usedPasses } = (await getGuestPassDetails(code).catch(() => ({ data })))
      .data;
    const most = Math.max(0, totalPasses - usedPasses + knownCount);
    if (guestCount <= most) throw new Error(text);
    setGuestCount(most);
    throw new Error('There are fewer guest passes left. Please look at the number of guests.');
  };

  const { submit, isSubmitting } = useSubmit(async () => {
    const party = { guestCount, householdMembersIds: members };
    if (visit) {
      await editCheckInPasses(party, visit.id).catch(() =>
        tellRefusal('Unable to edit. Please try again later.'),
      );
      showMessage({ type: 'success', message: 'Operation successful' });
      leave(navigation);
      return;
    }
    await checkInPasses(party, data.client.id).catch((failure) => {
      if (failure instanceof RequestFailure && failure.outcome === 'unanswered') {
        throw new Error(IN_DOUBT);
      }
      return tellRefusal('Unable to complete check-in. Please try again later.');
    });
    showMessage({ type: 'success', message: 'Check-In was successful' });
    if (navigation.isFocused()) {
      navigation.navigate(SCREEN_NAMES.APP_SCAN_PASS, undefined, { pop: true });
    }
  });

  return {
    detailsData: data,
    availablePasses,
    /** The guests of the visit itself can stay. */
    maxGuests: availablePasses + knownCount,
    members,
    toggleMember: (id: number) =>
      setMembers((before) =>
        before.includes(id) ? before.filter((one) => one !== id) : [...before, id],
      ),
    guestCount,
    setGuestCount,
    isLocked: Boolean(visit) && !isEditMode,
    edit: () => setIsEditMode(true),
    canSubmit: !visit || !isSame,
    submit: () => {
      // A double tap is one check-in, also when the first tap fails at once.
      swallowPresses();
      void submit();
    },
    isSubmitting,
  };
}
