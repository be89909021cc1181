import { CommonActions, useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { hideMessage, showMessage } from '@/core/flashMessage';
import type { ParamsOf, ScreenName, ScreenNavigation } from '@/core/navigation';
import { closeForGood, moveOnTo, withoutEarlier } from '@/core/navigation/moveOn';
import { endsWithin } from '@/core/requests/endsWithin';
import { failureText, RequestFailure } from '@/core/requests/failures';
import { followUp } from '@/core/requests/followUp';
import { LOOK_LIMIT } from '@/core/requests/patience';
import { getUserCreditCard } from '@/core/session/actions';
import { useAppDispatch, watchSession } from '@/core/store';
import { inOneTab } from '@/platform/oneTab';
import { forgetPayment, isPaymentUnderWay, rememberPayment } from './interrupted';

/** Opens a screen, or returns to it, in the place of those that leave the stack. */
type MoveOn = <Name extends ScreenName>(name: Name, params?: ParamsOf<Name>) => void;

type Terms = {
  /** Nothing is paid at 0. */
  price: number;
  /** The resident's saved card, if that is charged. Whether it is still the same is looked up here. */
  card: string | undefined;
};
type News = Partial<Terms> & {
  /** Why nobody can pay for it now, such as that it is over; empty when they can. */
  problem?: string;
};

type Options<Given extends unknown[], Answer, WayOut extends ScreenName> = {
  /** As they stand on the screen at this moment. */
  shown: Terms;
  /**
   * Loads anew, also for the screen, what else the price hangs on, and tells what it says by now. After a
   * change nothing is sent. Each request counts by itself, and one that fails stops nobody.
   */
  look: () => Promise<News>[];
  /**
   * Sends the payment, only while online. It may judge the answer: `new RequestFailure('refused')`
   * says that nobody was charged, and whatever else it throws that nobody knows.
   */
  send: (...given: Given) => Promise<Answer>;
  /** What follows an accepted payment. It can fail without the person reading that the payment did. */
  onAccepted: (answer: Answer, moveOn: MoveOn) => unknown;
  /** Where a list of the caller's own would show the payment: looks there for the lost answer. */
  findLost?: () => Promise<Answer | undefined>;
  /** What the person reads while offline; that nothing was charged, unless given. */
  offlineText?: string;
  /** What the person reads after a refusal; the server's own text unless given. */
  refusalText?: (failure: RequestFailure) => string;
  /** The screens that could pay again. They leave the stack once the payment is over. */
  closing: ScreenName[];
  /** Where people go who can't be told what became of their payment. */
  wayOut: WayOut;
  wayOutParams?: ParamsOf<WayOut>;
};

type Phase = 'ready' | 'sending' | 'unknown' | 'over';

const SEARCH_LIMIT = 20_000;

const changeOf = (shown: Terms, news: News) => {
  const { price, card, problem } = { ...shown, ...news };
  if (problem) return problem;
  if (price !== shown.price) return 'The price has changed. Nothing was charged.';
  return card === shown.card ? '' : 'Your saved card has changed. Nothing was charged.';
};

/** From here on the server broke down. Whatever it says, it may have charged before. */
const SERVER_ERROR = 500;

const hasChargedNobody = (failure: unknown): failure is RequestFailure =>
  failure instanceof RequestFailure &&
  (failure.outcome === 'unsent' ||
    (failure.outcome === 'refused' && (failure.status ?? 0) < SERVER_ERROR));

/**
 * The one way to pay. Nobody pays anything else than what they have seen: a last look at the server comes
 * first. A payment ends in one of three ways:
 * - accepted: the button stays off, and `moveOn` leads on so that no way back pays again;
 * - refused, or never sent: the person reads why and can try again;
 * - unknown: the person is told to look at their account first, and led out.
 *
 *   const payment = usePayment({ shown: { price, card }, look: …, send: buyPackage, … });
 *   <Button loading={payment.isSending} disabled={payment.isOver} onPress={() => payment.pay(body)}>
 *   <PaymentDialog payment={payment} />
 *
 * While it is being sent, nothing leads away from the screen: the dialog covers the app, and the ways
 * back are closed.
 */
export function usePayment<Given extends unknown[], Answer, WayOut extends ScreenName>({
  shown,
  look,
  send,
  onAccepted,
  findLost,
  offlineText = 'You are offline. Nothing was charged.',
  refusalText = (failure) => failureText(failure),
  closing,
  wayOut,
  wayOutParams,
}: Options<Given, Answer, WayOut>) {
  const navigation = useNavigation<ScreenNavigation>();
  const { key } = useRoute();
  const dispatch = useAppDispatch();
  const phase = useRef<Phase>('ready');
  const [shownPhase, setShownPhase] = useState<Phase>('ready');
  /** Whether the device remembers this payment, or another one that the person has been told of. */
  const isMarked = useRef(false);
  const enter = (next: Phase) => {
    phase.current = next;
    setShownPhase(next);
    if (isMarked.current && (next === 'ready' || next === 'over')) {
      isMarked.current = false;
      void forgetPayment();
    }
    if (next === 'unknown' || next === 'over') closeForGood(navigation.getState(), closing);
    if (next !== 'over') return;
    // The person may stay for a while, such as for a congratulation, and then go back.
    navigation.dispatch((state) => CommonActions.reset(withoutEarlier(state, closing, key)));
  };

  const lookAtCard = async (): Promise<News> => ({
    card: (await dispatch(getUserCreditCard()))?.id,
  });
  const findChange = async () => {
    const changes = [...look(), ...(shown.card ? [lookAtCard()] : [])].map(async (news) => {
      let change = '';
      await followUp('The look before a payment', async () => {
        change = changeOf(shown, await endsWithin(LOOK_LIMIT, news));
      });
      return change;
    });
    return (await Promise.all(changes)).find(Boolean);
  };

  const isClosed = shownPhase === 'sending' || shownPhase === 'unknown';
  usePreventRemove(isClosed, ({ data }) => {
    // The end may be there before the screen is drawn anew.
    if (phase.current === 'over') navigation.dispatch(data.action);
  });

  const moveOn: MoveOn = (name, params) => moveOnTo(navigation, closing, name, params);

  const payAlone = async (given: Given) => {
    const isSameSession = watchSession();
    const change = await findChange();
    if (!isSameSession()) return;
    if (change) {
      enter('ready');
      return showMessage({ type: 'warning', message: change });
    }
    if (shown.price > 0) {
      isMarked.current = true;
      // Of a tab that was closed, or whose person hasn't read yet that nobody knows the end.
      if (await isPaymentUnderWay()) return enter('unknown');
      await rememberPayment();
    }
    let answer: Answer | undefined;
    try {
      answer = await send(...given);
    } catch (failure) {
      if (!isSameSession()) return;
      if (hasChargedNobody(failure)) {
        enter('ready');
        const isOffline = failure.outcome === 'unsent';
        const message = isOffline ? offlineText : refusalText(failure);
        return showMessage({ type: 'warning', message });
      }
      answer = findLost && (await endsWithin(SEARCH_LIMIT, findLost()).catch(() => undefined));
      if (answer === undefined) return enter('unknown');
    }
    if (!isSameSession()) return;
    enter('over');
    void followUp('After the payment', () => onAccepted(answer as Answer, moveOn));
  };

  const pay = async (...given: Given) => {
    if (phase.current !== 'ready') return;
    enter('sending');
    hideMessage();
    const work = () => payAlone(given);
    // What is free needn't wait for the payment of another tab. Nobody knows yet how that will end.
    if (shown.price <= 0) await work();
    else if (!(await inOneTab('payment', work))) enter('unknown');
  };

  return {
    pay,
    isSending: shownPhase === 'sending',
    isUnknown: shownPhase === 'unknown',
    /** Whether it was accepted or may have been. */
    isOver: shownPhase === 'over' || shownPhase === 'unknown',
    /** For what follows later, such as after a congratulation. */
    moveOn,
    /** Leads to the way out, such as after an unknown end. */
    close() {
      enter('over');
      moveOn(wayOut, wayOutParams);
    },
  };
}

export type Payment = Pick<
  ReturnType<typeof usePayment>,
  'isSending' | 'isUnknown' | 'isOver' | 'close'
>;
