import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { BackHandler, Keyboard } from 'react-native';

type Page = {
  goBack: () => void;
  /** Something may have been typed on the address that would be left for good. */
  onLeaveTyped?: () => void;
};

/**
 * Android's own way back leads through the addresses of a page first, as in a browser. Gives what
 * notes their steps and the touches of the page.
 */
export function useWayBack({ goBack, onLeaveTyped }: Page) {
  const navigation = use(NavigationContext);
  const page = useRef({
    url: '',
    canGoBack: false,
    /** How many addresses have come since the last step back, if nobody has touched the page. */
    steps: null as number | null,
    /** It has led on by itself when somebody came back to it, and would do so for ever. */
    leadsOn: false,
    isTyped: false,
  });
  const isInFront = () => navigation?.isFocused() !== false;

  const handleBack = useEffectEvent(() => {
    const now = page.current;
    if (!isInFront()) return false;
    if (now.canGoBack && !now.leadsOn) {
      now.steps = 0;
      goBack();
      return true;
    }
    if (now.isTyped) onLeaveTyped?.();
    return now.isTyped && onLeaveTyped !== undefined;
  });
  // The page says nothing of its fields, but nobody types there without a keyboard.
  const noteKeyboard = useEffectEvent(() => {
    if (isInFront()) page.current.isTyped = true;
  });
  useEffect(() => {
    const back = BackHandler.addEventListener('hardwareBackPress', () => handleBack());
    const keyboard = Keyboard.addListener('keyboardDidShow', () => noteKeyboard());
    return () => {
      back.remove();
      keyboard.remove();
    };
  }, []);

  return {
    noteStep({ url, canGoBack }: { url: string; canGoBack: boolean }) {
      const now = page.current;
      now.canGoBack = canGoBack;
      if (url === now.url) return;
      now.url = url;
      now.isTyped = false;
      if (now.steps !== null) now.steps += 1;
      now.leadsOn = now.steps !== null && now.steps > 1;
    },
    noteTouch() {
      page.current.steps = null;
    },
    /** The phone has ended the page, and no step of it can be taken any more. */
    noteEnd() {
      page.current.canGoBack = false;
    },
  };
}
