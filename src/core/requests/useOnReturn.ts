import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** Runs whenever the person comes back to the screen from another one, not when it first opens. */
export function useOnReturn(onReturn: () => unknown) {
  const navigation = useNavigation();
  const comeBack = useEffectEvent(onReturn);
  useEffect(() => {
    let hasLeft = false;
    const stopLeaving = navigation.addListener('blur', () => {
      hasLeft = true;
    });
    const stopReturning = navigation.addListener('focus', () => {
      if (hasLeft) comeBack();
      hasLeft = false;
    });
    return () => {
      stopLeaving();
      stopReturning();
    };
  }, [navigation]);
}
