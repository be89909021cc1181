import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef, useState } from 'react';
import { hideMessage, showMessage } from '@/core/flashMessage';
import { beginTry } from '@/core/forms/drafts';
import { createShared, onSessionEnd, watchSession } from '@/core/store';
import { failureText, isInDoubt } from './failures';
import { PATIENCE } from './patience';

type Options = {
  /** Read after a failure that has no words of its own. */
  fallback?: string;
  /** Read by whoever has left before it was done, and so can't see it. */
  done?: string;
  /** What it is about, such as "pass 158220": whoever leaves and comes back finds it still running. */
  about?: string;
  /** What it sends lies there as a draft (`useDraft`), which goes once it was accepted. */
  draft?: string;
};

/** What `send` gives when it has sent nothing after all, as beside news that the person reads first. */
export const UNSENT = Symbol('unsent');

/** What is being sent, by what it is about. */
const onItsWay = createShared<readonly string[]>([]);
onSessionEnd(() => onItsWay.set([]));

/**
 * The one way to send something. While it runs, further presses do nothing; however it ends, the
 * button is free again. A failure shows as a warning, and what was typed stays where it is.
 */
export function useSubmit<Arguments extends unknown[]>(
  send: (...given: Arguments) => Promise<unknown>,
  { fallback, done, draft, about = draft ?? '' }: Options = {},
) {
  const navigation = use(NavigationContext);
  const isRunning = useRef(false);
  const isThere = useRef(true);
  const [isSubmitting, setIsSubmitting] = useState(false);
  const isOnItsWay = onItsWay.usePart((all) => all.includes(about));

  useEffect(() => {
    isThere.current = true;
    return () => {
      isThere.current = false;
    };
  }, []);

  /** Whether it was accepted. A page that shows the end opens after this, or `done` lies on it. */
  const submit = async (...given: Arguments) => {
    if (isRunning.current || onItsWay.get().includes(about)) return false;
    isRunning.current = true;
    if (about) onItsWay.set([...onItsWay.get(), about]);
    setIsSubmitting(true);
    // What it says is about the last try.
    hideMessage();
    const isSameSession = watchSession();
    const start = Date.now();
    const endTry = draft ? beginTry(draft) : undefined;
    try {
      const isSent = (await send(...given)) !== UNSENT;
      endTry?.(isSent ? 'accepted' : 'refused');
      if (!isSent) return false;
      const isSeen = isThere.current && navigation?.isFocused() !== false;
      const isTold = !isSeen || Date.now() - start > PATIENCE;
      if (done && isTold && isSameSession()) showMessage({ type: 'success', message: done });
      return isSameSession();
    } catch (failure) {
      endTry?.(isInDoubt(failure) ? 'lost' : 'refused');
      if (isSameSession()) {
        showMessage({ type: 'warning', message: failureText(failure, fallback) });
      }
      return false;
    } finally {
      isRunning.current = false;
      if (about && isSameSession()) onItsWay.set(onItsWay.get().filter((one) => one !== about));
      setIsSubmitting(false);
    }
  };

  return { submit, isSubmitting: isSubmitting || isOnItsWay };
}
