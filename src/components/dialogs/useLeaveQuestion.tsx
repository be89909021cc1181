import { useIsFocused, useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { forgetDraft } from '@/core/forms/drafts';
import { nextStep } from '@/core/navigation';
import { guardUnsaved } from '@/core/navigation/unsaved';
import { askBeforeUnload } from '@/platform/unload';
import { AboveAll } from '../overlay/AboveAll';
import { ConfirmationModal } from './ConfirmationModal';

type Asks = 'unsaved' | 'sending' | null;

/** Two parts of a screen may ask about the same step, such as dialogs with text: one answer is for both. */
const answered = new Set<(screen: string, asked: Asks, leaves: boolean) => void>();

/**
 * Asks before something unsaved is left, on every way out: the arrow, a swipe, the phone's or the
 * browser's way back, the menu, a reload. A screen draws `question` anywhere, and passes `ask` a step
 * within it that drops the work, such as one to another room, also right after a save: something may
 * have been changed meanwhile. Whoever has gone elsewhere stays there. While it is being sent, leaving
 * doesn't stop that, and the question says so. Otherwise whoever leaves gives up the `draft`.
 */
export function useLeaveQuestion(isUnsaved: boolean, isSending = false, draft?: string | null) {
  const navigation = useNavigation();
  const { key } = useRoute();
  const isFocused = useIsFocused();
  const [next, setNext] = useState<{ step: () => void } | null>(null);
  /** Which question it is stays so while somebody reads it, also when the sending ends meanwhile. */
  const [asks, setAsks] = useState<Asks>(null);
  /** The menu has led on over the screen. Should this leave the stack later, nobody asks again. */
  const [isLeft, setIsLeft] = useState(false);
  useEffect(() => navigation.addListener('focus', () => setIsLeft(false)), [navigation]);

  usePreventRemove(isUnsaved && !isLeft, ({ data }) =>
    setNext({ step: () => navigation.dispatch(data.action) }),
  );
  const ask = (step: () => void) => {
    if (navigation.isFocused()) setNext({ step });
  };
  useEffect(() => {
    if (!isUnsaved || !isFocused) return;
    return guardUnsaved(key, (step) =>
      setNext({
        step: () => {
          setIsLeft(true);
          void nextStep().then(step);
        },
      }),
    );
  }, [isUnsaved, isFocused, key]);

  useEffect(() => (isUnsaved ? askBeforeUnload() : undefined), [isUnsaved]);

  const settle = useEffectEvent((screen: string, asked: Asks, leaves: boolean) => {
    if (screen !== key || asked !== asks) return;
    setNext(null);
    setAsks(null);
    if (leaves && draft && asks === 'unsaved') forgetDraft(draft);
  });
  useEffect(() => {
    const listener = (...given: Parameters<typeof settle>) => settle(...given);
    answered.add(listener);
    return () => void answered.delete(listener);
  }, []);
  const answer = (leaves: boolean) => {
    answered.forEach((tell) => tell(key, asks, leaves));
    if (leaves) next?.step();
  };
  const decide = useEffectEvent(() => {
    if (isUnsaved) return setAsks(isSending ? 'sending' : 'unsaved');
    setNext(null);
    next?.step();
  });
  // A step right after a save comes a moment before the screen knows that nothing is unsaved any more.
  useEffect(() => {
    if (!next) return;
    const frame = requestAnimationFrame(() => decide());
    return () => cancelAnimationFrame(frame);
  }, [next, isUnsaved]);

  return {
    ask,
    question: (
      // Also for a screen that lies below others when they are left all at once.
      <AboveAll>
        <ConfirmationModal
          isVisible={asks !== null}
          headerText={asks === 'sending' ? 'Still sending' : 'Not saved'}
          contentText={
            asks === 'sending'
              ? 'This is still being sent. If you leave, a message tells you how it ends.'
              : "This isn't saved yet. Leave without it?"
          }
          confirmButtonText="Leave"
          cancelButtonText="Stay"
          onConfirm={() => answer(true)}
          onCancel={() => answer(false)}
        />
      </AboveAll>
    ),
  };
}
