import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { swallowPresses } from '@/components/overlay/layers';

/**
 * Leads on after a save. It waits until the screen knows that nothing is unsaved any more, or it would
 * ask whether to leave. Whoever has gone elsewhere meanwhile, or has changed something else, stays.
 */
export function useStepWhenSaved(isUnsaved: boolean) {
  const navigation = useNavigation();
  const [planned, plan] = useState<{ step?: () => void }>();
  const follow = useEffectEvent(() => {
    if (!planned) return;
    // The button says something else now; the second tap of a double tap must not hit that.
    swallowPresses();
    if (!isUnsaved && navigation.isFocused()) planned.step?.();
  });
  useEffect(() => follow(), [planned]);
  return (step?: () => void) => plan({ step });
}
