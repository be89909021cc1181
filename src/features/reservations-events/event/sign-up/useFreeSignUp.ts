import { endsWithin } from '@/core/requests/endsWithin';
import { isInDoubt, unlessDone } from '@/core/requests/failures';
import { LOOK_LIMIT } from '@/core/requests/patience';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import { signUpForEvent, type EventSignUpRequest } from '../../api/events';
import { askForEvent, isGoingTo } from '../../data/loadEvent';
import { setGoing } from '../../state/events';

type Options = {
  onSignedUp: () => void;
  /** Nobody can tell whether they are signed up. */
  onDoubt: () => void;
  onEnd: () => void;
};

/** Signs up for what costs nothing. It belongs to the page: the dialog may be closed before it is done. */
export function useFreeSignUp(id: number, { onSignedUp, onDoubt, onEnd }: Options) {
  const dispatch = useAppDispatch();
  return useSubmit(async (request: EventSignUpRequest) => {
    try {
      // It may cost something by now, and the server would charge the saved card.
      const look = endsWithin(LOOK_LIMIT, dispatch(askForEvent(id)));
      const newest = await look.catch(() => undefined);
      if (newest && newest.cost > 0) throw new Error('The price has changed. Nothing was charged.');
      await signUpForEvent(id, request).catch(unlessDone(() => dispatch(isGoingTo(id))));
      dispatch(setGoing(id, true));
      onSignedUp();
    } catch (failure) {
      if (isInDoubt(failure)) onDoubt();
      throw failure;
    } finally {
      onEnd();
    }
  });
}
