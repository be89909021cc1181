import { CommonActions, StackActions } from '@react-navigation/native';
import { useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { nextStep, type ScreenProps } from '@/core/navigation';
import { isInDoubt, unlessDone, whenLost } from '@/core/requests/failures';
import { useRequest } from '@/core/requests/useRequest';
import { useSubmit } from '@/core/requests/useSubmit';
import { selectUserData } from '@/core/session/state';
import { useAppDispatch, useAppSelector, watchSession } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import { createFormData } from '@/core/utils/formData';
import { isSame } from '@/core/utils/isSame';
import { useReward } from '@/features/loyalty-rewards';
import { getRequestBuilding, isManagement } from '../data/buildings';
import { findFiled, getLostRequest, keepLostRequest, readRequests } from '../data/lostRequest';
import { getRequestBody } from '../data/requestBody';
import type { MaintenanceRequestValues } from '../data/validation';
import { NEW_VALUES } from '../data/values';
import type { MaintenanceChoices, MaintenanceRequestRecord } from '../records';
import { createMaintenanceRequest } from '../state/requestActions';

export type FormScreen = ScreenProps<'RequestMaintenance'> & {
  onGoBack?: (result: 'ok') => void;
  /** Where what is written waits until it has been filed. */
  draft: string;
};

const LOST =
  "We don't know whether your request has arrived. Please look at your requests before you send it again. What you have written stays here.";
const TWO =
  'Maintenance request has been created. What you sent first had arrived, too: please cancel it.';

const HOUR = 60 * 60_000;

/** Files a request. Then the form shows it, or closes where another system takes it over. */
export function useFiling(
  { route, navigation, onGoBack, draft }: FormScreen,
  buildingId: number | null,
) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(selectUserData);
  const reward = useReward('maintenance:request');
  const isForOthers = isManagement(user?.user.role);
  /** What isn't lost when the form is left: it has arrived, or stands there again. */
  const [kept, setKept] = useState(NEW_VALUES);

  /** The requests that were there before. They load while somebody writes: nobody waits for them. */
  const [since] = useState(() => serverNow() - HOUR);
  const building = getRequestBuilding(user, buildingId);
  const { data: before } = useRequest(
    async () => (await dispatch(readRequests(building?.id ?? 0, since))).map(({ id }) => id),
    building?.id ?? null,
  );

  /**
   * After a lost answer it may be there already: nothing is filed twice. Whoever has changed it since
   * files it as it is now, and reads that the first one is there, too.
   */
  const send = async (choices: MaintenanceChoices | null, values: MaintenanceRequestValues) => {
    const isSameSession = watchSession();
    const earlier = getLostRequest(draft);
    const found = earlier && (await dispatch(findFiled(earlier)));
    if (found && isSame(earlier.values, values)) return { request: found };

    const known = before && (found ? [...before, found.id] : before);
    const attempt = { values, since, before: known ?? null };
    const body = createFormData(getRequestBody(choices, values, user));
    // The phone may end the app while it is being sent.
    if (isSameSession()) keepLostRequest(draft, attempt);
    const request = await dispatch(createMaintenanceRequest(body, choices !== null))
      .catch(unlessDone(() => dispatch(findFiled(attempt))))
      .catch((failure) => {
        if (isInDoubt(failure)) setKept(values);
        else if (isSameSession()) keepLostRequest(draft, earlier);
        return whenLost(LOST)(failure);
      });
    return { request, isSecond: Boolean(found) };
  };

  /** By now the form may lie below what a notice has opened, or have been left. */
  const finish = (request: MaintenanceRequestRecord | null) => {
    const { key, routes } = navigation.getState();
    if (!routes.some((one) => one.key === route.key)) return;
    navigation.dispatch(
      request
        ? { ...CommonActions.setParams({ maintenanceRequest: request }), source: route.key }
        : { ...StackActions.pop(), source: route.key, target: key },
    );
  };

  const { submit, isSubmitting } = useSubmit(
    async (choices: MaintenanceChoices | null, values: MaintenanceRequestValues) => {
      const isSameSession = watchSession();
      const { request, isSecond } = await send(choices, values);
      if (!isSameSession()) return;
      keepLostRequest(draft);
      setKept(values);

      reward.complete();
      // A plain request of a resident is in the list already.
      if (isForOthers || choices) onGoBack?.('ok');
      const staysOpen = !isForOthers && (!choices || choices.system === 'salesforce');
      // The form asks before it is left as long as it doesn't know that all is kept.
      await nextStep();
      finish(staysOpen ? request : null);
      showMessage({
        type: 'success',
        message: isSecond ? TWO : 'Maintenance request has been created.',
      });
    },
    { draft },
  );
  return { file: submit, isFiling: isSubmitting, kept };
}
