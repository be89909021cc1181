import { useEffect, useEffectEvent, useState } from 'react';
import { SCREEN_NAMES } from '@/core/navigation';
import { createCardToken } from '@/core/payments/createCardToken';
import { usePayment } from '@/core/payments/usePayment';
import { followUp } from '@/core/requests/followUp';
import { getUserCreditCard } from '@/core/session/actions';
import { selectCreditCardData } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import { NO_ENTRY } from '@/platform/cardPayments';
import { signUpForEvent, type EventSignUpRequest } from '../../api/events';
import { askForEvent, isGoingTo } from '../../data/loadEvent';
import { getSignUpProblem } from '../../data/signUpProblem';
import type { EventRecord } from '../../records';
import { setGoing } from '../../state/events';
import type { Party } from './useParty';

const NO_CARD = 'Please add your card info.';

/** Sends a paid sign-up. A lost answer is looked for in the event: nobody pays twice. */
export function usePaidSignUp(event: EventRecord, party: Party, onSignedUp: () => void) {
  const { id, type, cost } = event;
  const { people, householdMemberIds } = party;
  const dispatch = useAppDispatch();
  const savedCard = useAppSelector(selectCreditCardData);
  const [entry, setEntry] = useState(NO_ENTRY);
  const [error, setError] = useState('');
  // A card that arrives later doesn't take the place of one that has been typed.
  const card = entry.isComplete ? null : savedCard;

  const loadCard = () =>
    void followUp('The saved card could not be loaded', () => dispatch(getUserCreditCard()));
  const isPaid = cost > 0;
  const findCard = useEffectEvent(loadCard);
  useEffect(() => {
    if (isPaid) findCard();
  }, [isPaid]);

  const lookAtEvent = async () => {
    const newest = await dispatch(askForEvent(id));
    // It was deleted, as its page says by now.
    if (!newest) return { problem: 'Nothing was charged.' };
    // Others of the household may have signed up on their own phones.
    const isThere = (member: number) => newest.clients.some((client) => client.id === member);
    const price = newest.cost * (people - householdMemberIds.filter(isThere).length);
    return { price, problem: getSignUpProblem(newest, serverNow()) };
  };
  const payment = usePayment({
    shown: { price: cost * people, card: card?.id },
    look: () => [lookAtEvent()],
    send: async (request: EventSignUpRequest) => {
      await signUpForEvent(id, { ...request, cardToken: card?.id ?? (await createCardToken()) });
      return true;
    },
    findLost: async () => (await dispatch(isGoingTo(id))) || undefined,
    onAccepted: () => {
      dispatch(setGoing(id, true));
      onSignedUp();
      if (!savedCard) loadCard();
    },
    closing: [],
    wayOut: SCREEN_NAMES.APP_EVENT,
    wayOutParams: { id, eventType: type?.name },
  });

  return {
    payment,
    card,
    error,
    onCardChange(next: typeof NO_ENTRY) {
      setEntry(next);
      if (next.isComplete) setError('');
    },
    pay(request: EventSignUpRequest) {
      if (!card && !entry.isComplete) return setError(NO_CARD);
      void payment.pay(request);
    },
  };
}
