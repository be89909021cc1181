import { useIsFocused, useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { nextStep } from '@/core/navigation';
import { guardLeaving } from '@/core/navigation/leaving';
import { AboveAll } from '../overlay/AboveAll';
import { ConfirmationModal } from './ConfirmationModal';

/**
 * Asks before something unsaved is left, on every way out: the arrow, a swipe, the phone's or the
 * browser's way back, the menu. A screen draws `question` anywhere, and calls `ask` itself before a
 * step within it that drops the work, such as one to another room.
 */
export function useLeaveQuestion(isUnsaved: boolean) {
  const navigation = useNavigation();
  const { key } = useRoute();
  const isFocused = useIsFocused();
  const [next, setNext] = useState<{ step: () => void } | null>(null);
  /** The menu has led on over the screen. Should this leave the stack later, nobody asks again. */
  const [isLeft, setIsLeft] = useState(false);
  useEffect(() => navigation.addListener('focus', () => setIsLeft(false)), [navigation]);

  const ask = (step: () => void) => (isUnsaved ? setNext({ step }) : step());
  usePreventRemove(isUnsaved && !isLeft, ({ data }) =>
    setNext({ step: () => navigation.dispatch(data.action) }),
  );

  const askByMenu = useEffectEvent((step: () => void) =>
    ask(() => {
      setIsLeft(true);
      void nextStep().then(step);
    }),
  );
  useEffect(() => {
    if (isUnsaved && isFocused) return guardLeaving(key, (step) => askByMenu(step));
  }, [isUnsaved, isFocused, key]);

  const answer = (leaves: boolean) => {
    setNext(null);
    if (leaves) next?.step();
  };
  return {
    ask,
    question: (
      // Also for a screen that lies below others when they are left all at once.
      <AboveAll>
        <ConfirmationModal
          isVisible={next !== null}
          headerText="Not saved"
          contentText="This isn't saved yet. Leave without it?"
          confirmButtonText="Leave"
          cancelButtonText="Stay"
          onConfirm={() => answer(true)}
          onCancel={() => answer(false)}
        />
      </AboveAll>
    ),
  };
}
