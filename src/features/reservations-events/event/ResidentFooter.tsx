import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { openContact } from '@/core/links/openContact';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { followUp } from '@/core/requests/followUp';
import { useOnReturn } from '@/core/requests/useOnReturn';
import { useAppDispatch } from '@/core/store';
import type { useReward } from '@/features/loyalty-rewards';
import { loadRewards } from '@/features/loyalty-rewards/state/rewards';
import { isOver } from '../data/eventTimes';
import type { EventRecord } from '../records';
import { CancellationModal } from './CancellationModal';
import { EventConfirmationModal } from './sign-up/EventConfirmationModal';
import { useParty } from './sign-up/useParty';
import { useLeaveEvent } from './useLeaveEvent';

type Props = {
  event: EventRecord;
  reward: ReturnType<typeof useReward>;
  /** Asks whether the event is to go into the phone's calendar. */
  offerCalendar: () => void;
};

/** A resident signs up, or says that they won't come after all. */
export function ResidentFooter({ event, reward, offerCalendar }: Props) {
  const { name, signUpLink, capacity, taken, canceled, going } = event;
  const dispatch = useAppDispatch();
  const party = useParty(event);
  const leaving = useLeaveEvent(event.id);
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

  const refuse = (message: string) => showMessage({ type: 'warning', message });
  const signUp = () => {
    // The calendar still shows what was on earlier today: nobody should pay for that.
    if (isOver(event)) return refuse('This event is over');
    if (capacity - taken === 0) return refuse('There are no free seats at this event');
    void followUp('The rewards could not be loaded', () => dispatch(loadRewards()));
    if (signUpLink) return void signUpOutside(signUpLink);
    setAttempt(attempt + 1);
    setIsSigningUp(true);
  };

  const finish = () => {
    setIsSigningUp(false);
    if (!reward.isAvailableRewardPoints) {
      showMessage({ type: 'success', message: 'Booking confirmed' });
      return offerCalendar();
    }
    reward.complete(event.cost > 0 ? undefined : offerCalendar);
  };

  return (
    <ScrollViewFooter>
      {going ? (
        <View style={styles.going}>
          <Text size="heading">Going?</Text>
          <Button
            transparent
            size="medium"
            style={styles.answer}
            onPress={() => showMessage({ type: 'success', message: 'You are already going' })}
          >
            YES
          </Button>
          <Button transparent size="medium" style={styles.answer} onPress={leaving.ask}>
            NO
          </Button>
        </View>
      ) : (
        <Button size="large" disabled={canceled} onPress={signUp}>
          Sign up
        </Button>
      )}
      <EventConfirmationModal
        key={attempt}
        event={event}
        party={party}
        isVisible={isSigningUp}
        onClose={() => setIsSigningUp(false)}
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
