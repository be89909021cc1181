import { Button } from '@/components/Button';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { NavigationService, SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { whenLost } from '@/core/requests/failures';
import { useRequest } from '@/core/requests/useRequest';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppSelector } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import { checkInPasses, editCheckInPasses, getNewVisits } from '../api';
import { addOnce } from '../data/addOnce';
import { PassPage } from './PassPage';
import { NOBODY, usePassParty } from './usePassParty';

const LOST = 'No answer came. Please try again: nobody is checked in twice.';

/** Checks a resident in with whoever comes along. */
export function PassCheckIn({ navigation, route: { params } }: ScreenProps<'PassDetails'>) {
  const { code } = params;
  const buildingId = Number(useAppSelector(selectBuildingIdFromSession));
  const { pass, wanted, setWanted, tellRefusal } = usePassParty(params, NOBODY);
  /** Who has come with this pass before. After a lost answer the app looks for one more. */
  const { data: earlier } = useRequest(
    () => getNewVisits(code, buildingId, serverNow()),
    ['visits', 'new', code],
  );

  /** Also that of somebody who went back meanwhile, and entered the code again. */
  const isPageOfPass = () => {
    const { params: top = {} } = navigation.getState().routes.at(-1) ?? {};
    return 'code' in top && top.code === code && !('visit' in top);
  };
  const { submit, isSubmitting } = useSubmit(
    async () => {
      const now = serverNow();
      await addOnce({
        place: `pass ${code}`,
        values: wanted,
        // Without them, an earlier visit would pass for this one.
        known: earlier ?? (await getNewVisits(code, buildingId, now)),
        find: async (isNew) => (await getNewVisits(code, buildingId, now)).find(isNew),
        add: () => checkInPasses(wanted, pass.client.id),
        correct: ({ id }) => editCheckInPasses(wanted, id),
      })
        .catch(whenLost(LOST))
        .catch(tellRefusal('Unable to complete check-in. Please try again later.'));
      showMessage({ type: 'success', message: 'Check-In was successful' });
      if (isPageOfPass()) NavigationService.returnTo(SCREEN_NAMES.APP_SCAN_PASS);
    },
    { about: `pass ${code}` },
  );

  return (
    <PassPage
      pass={pass}
      party={wanted}
      setParty={setWanted}
      isLocked={isSubmitting}
      footer={
        <Button size="large" loading={isSubmitting} onPress={submit}>
          Check in
        </Button>
      }
    />
  );
}
