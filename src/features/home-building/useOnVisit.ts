import { useNavigation } from '@react-navigation/native';
import { useOnForeground } from '@/core/requests/useOnForeground';
import { useOnReturn } from '@/core/requests/useOnReturn';

/** Runs whenever the person comes back to the screen: from another one, or from outside the app. */
export function useOnVisit(onVisit: () => unknown) {
  const navigation = useNavigation();
  useOnReturn(onVisit);
  useOnForeground(() => {
    if (navigation.isFocused()) onVisit();
  });
}
