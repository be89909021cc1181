import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useOnForeground } from '@/core/requests/useOnForeground';
import { useOnReturn } from '@/core/requests/useOnReturn';
import { useAppDispatch } from '@/core/store';
import { restoreMissedLogins } from '../vendors/logins';

const PAUSE = 15_000;
/** A vendor that still doesn't answer then is asked when somebody comes back. */
const TRIES = 3;

/** Takes up the logins of vendors that couldn't answer, for whoever comes back or waits for them. */
export function useMissedLogins() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const restore = () => void dispatch(restoreMissedLogins({ isQuiet: true }));
  useOnReturn(restore);
  useOnForeground(restore);

  const look = useEffectEvent(() => navigation.isFocused() && restore());
  useEffect(() => {
    const timers = Array.from({ length: TRIES }, (_, index) =>
      setTimeout(() => look(), PAUSE * (index + 1)),
    );
    return () => timers.forEach(clearTimeout);
  }, []);
}
