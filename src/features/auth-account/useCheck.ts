import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { showMessage } from '@/core/flashMessage';
import { PATIENCE } from '@/core/requests/patience';
import { useLatest } from '@/core/requests/useLatest';

type Check<Answer> = {
  ask: (text: string) => Promise<Answer>;
  onAnswer: (answer: Answer, text: string) => void;
  onFailure: (failure: unknown) => void;
};

/**
 * Has the server check a typed text while the person may type on. The answer counts only for the
 * text that stands in the field, and while the screen is open.
 */
export function useCheck<Answer>({ ask, onAnswer, onFailure }: Check<Answer>) {
  const navigation = useNavigation();
  const run = useLatest();
  const asked = useRef<string | null>(null);
  const isSlow = useRef(false);

  async function check(text: string) {
    // A second press asks nothing new, unless the first one seems to hang.
    if (asked.current === text && !isSlow.current) return;
    asked.current = text;
    isSlow.current = false;
    const timer = setTimeout(() => {
      if (asked.current !== text || !navigation.isFocused()) return;
      isSlow.current = true;
      showMessage({
        type: 'warning',
        message: 'This takes longer than usual. Please try again.',
      });
    }, PATIENCE);
    const ifWanted =
      <Outcome>(react: (outcome: Outcome, text: string) => void) =>
      (outcome: Outcome) => {
        if (asked.current !== text) return;
        asked.current = null;
        if (navigation.isFocused()) react(outcome, text);
      };
    await run(() => ask(text), ifWanted(onAnswer), ifWanted(onFailure));
    clearTimeout(timer);
  }

  /** Something else has been typed. */
  const forget = () => {
    asked.current = null;
  };
  return { check, forget };
}
