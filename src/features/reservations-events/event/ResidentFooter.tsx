import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { forgetDraftsOf } from '@/core/forms/drafts';
import { openContact } from '@/core/links/openContact';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { useOnReturn } from '@/core/requests/useOnReturn';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import { lookAtRewards, type useReward } from '@/features/loyalty-rewards';
import { askForEvent } from '../data/loadEvent';
import { getSignUpProblem } from '../data/signUpProblem';
import type { EventRecord } from '../records';
import { CancellationModal } from './CancellationModal';
import { useDoubt } from './sign-up/doubts';
import { EventConfirmationModal } from './sign-up/EventConfirmationModal';
import { useFreeSignUp } from './sign-up/useFreeSignUp';
import { useParty } from './sign-up/useParty';
import { useLeaveEvent } from './useLeaveEvent';

type Props = {
  event: EventRecord;
  reward: ReturnType<typeof useReward>;
  /** Asks whether the event is to go into the phone's calendar. */
  offerCalendar: () => void;
};

const STILL_UNKNOWN = "We don't know yet whether you are signed up. Please check again.";

/** A resident signs up, or says that they won't come after all. */
export function ResidentFooter({ event, reward, offerCalendar }: Props) {
  const { id, name, signUpLink, canceled, going } = event;
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const party = useParty(event);
  const leaving = useLeaveEvent(id);
  const [isSigningUp, setIsSigningUp] = useState(false);
  /** Each time that the dialog opens is a sign-up of its own. */
  const [attempt, setAttempt] = useState(0);

  const isOutside = useRef(false);
  useOnReturn(() => {
    if (isOutside.current) offerCalendar();
    isOutside.current = false;
  });
  const signUpOutside = async (link: string) => {
    if (link.startsWith('http')) {
      isOutside.current = true;
      return NavigationService.navigate(SCREEN_NAMES.APP_WEB_VIEWER, { link, name: link });
    }
    await openContact('mailto', `${link}?subject=${name} Reservation`);
    offerCalendar();
  };

  const [isInDoubt, setIsInDoubt] = useDoubt(id);
  const settle = useEffectEvent(() => {
    setIsInDoubt(false);
    party.removeGuests();
    forgetDraftsOf(`event ${id}`);
  });
  useEffect(() => {
    if (going) settle();
  }, [going]);
  const look = useSubmit(async () => {
    await dispatch(askForEvent(id)).catch(() => {
      throw new Error(STILL_UNKNOWN);
    });
    setIsInDoubt(false);
  });
  const stopInDoubt = () => {
    setIsSigningUp(false);
    setIsInDoubt(true);
    void look.submit();
  };

  const signUp = () => {
    const problem = getSignUpProblem(event, serverNow());
    if (problem) return showMessage({ type: 'warning', message: problem });
    lookAtRewards();
    if (signUpLink) return void signUpOutside(signUpLink);
    setAttempt(attempt + 1);
    setIsSigningUp(true);
  };

  const close = () => setIsSigningUp(false);
  const finish = () => {
    close();
    const offer = () => navigation.isFocused() && offerCalendar();
    if (!reward.isAvailableRewardPoints) {
      showMessage({ type: 'success', message: 'Booking confirmed' });
      return offer();
    }
    reward.complete(event.cost > 0 ? undefined : offer);
  };
  const free = useFreeSignUp(id, {
    onSignedUp: finish,
    onDoubt: () => setIsInDoubt(true),
    onEnd: close,
  });

  return (
    <ScrollViewFooter>
      {going ? (
        <View style={styles.going}>
          <Text size="heading">Going?</Text>
          <Button
            transparent
            size="medium"
            style={styles.answer}
            onPress={() =>
              showMessage({
                type: canceled ? 'warning' : 'success',
                message: getSignUpProblem(event, serverNow()),
              })
            }
          >
            YES
          </Button>
          <Button transparent size="medium" style={styles.answer} onPress={leaving.ask}>
            NO
          </Button>
        </View>
      ) : isInDoubt ? (
        <Button size="large" loading={look.isSubmitting} onPress={() => void look.submit()}>
          Check your sign-up
        </Button>
      ) : (
        <Button
          size="large"
          disabled={canceled}
          loading={free.isSubmitting && !isSigningUp}
          onPress={signUp}
        >
          Sign up
        </Button>
      )}
      <EventConfirmationModal
        key={attempt}
        event={event}
        party={party}
        isVisible={isSigningUp}
        free={free}
        onClose={close}
        onLeftInDoubt={stopInDoubt}
        onSignedUp={finish}
      />
      <CancellationModal event={event} {...leaving.dialog} />
    </ScrollViewFooter>
  );
}

const styles = StyleSheet.create({
  going: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: SPACE.large },
  answer: { minWidth: 64 },
});
