import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ImageIcon } from '@/components/icons/ImageIcon';
import { useKeepClear } from '@/components/overlay/keepClear';
import { RADIUS } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { isOstrevin } from '@/core/config';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { selectPopulatedBuilding } from '@/core/session/state';
import { useAppSelector } from '@/core/store';

type Props = Omit<ComponentProps<typeof Touchable>, 'onPress'>;

/** One brand has the button, in buildings with such doors. */
function useHasKeylessButton() {
  const hasKeylessDoors = useAppSelector(selectPopulatedBuilding)?.keylessAccessAvailable;
  return isOstrevin() && Boolean(hasKeylessDoors);
}

/** How much room a page leaves at its end, so that the button covers nothing where there is one. */
export const useKeylessButtonRoom = () => ({ paddingBottom: useHasKeylessButton() ? 96 : 24 });

/** Floats over a page and leads to the doors. */
export function KeylessButton({ style, ...rest }: Props) {
  const { bottom } = useSafeAreaInsets();
  const keepClear = useKeepClear();
  if (!useHasKeylessButton()) return null;

  return (
    <Touchable
      ref={keepClear}
      accessibilityLabel="Keyless access"
      {...rest}
      onPress={() => NavigationService.returnTo(SCREEN_NAMES.APP_KEYLESS_ACCESS)}
      style={[styles.button, { bottom: bottom + 20 }, style]}
    >
      <ImageIcon name="LockKeyOpenWhite" size={30} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 20,
    width: 60,
    height: 60,
    borderRadius: RADIUS.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#21311C',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.3)',
  },
});
