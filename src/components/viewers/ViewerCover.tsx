import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { openAddress } from '@/core/links/openAddress';
import { Button } from '../Button';
import { Text } from '../Text';
import { COLOR_BASE_BLACK, COLOR_BASE_WHITE, COLOR_BLACK_800 } from '../theme/tokens';
import type { LoadState } from './useLoadState';

type Props = {
  state: LoadState;
  onRetry: () => void;
  what?: 'page' | 'document' | 'picture' | 'video';
  /** What another app may be able to show instead. */
  address?: string;
  isDark?: boolean;
};

/** Lies over a viewer until its content has come, and says so when it can't. */
export function ViewerCover({ state, onRetry, what = 'page', address, isDark = false }: Props) {
  if (state === 'shown') return null;
  const ink = isDark ? COLOR_BASE_WHITE : COLOR_BLACK_800;
  return (
    <View style={[styles.cover, isDark && styles.dark]}>
      {state === 'loading' ? (
        <ActivityIndicator accessibilityLabel="Loading" size="large" color={ink} />
      ) : (
        <>
          <Text size="large" accessibilityRole="alert" style={[styles.text, { color: ink }]}>
            {`This ${what} could not be loaded.`}
          </Text>
          <Button
            size="medium"
            style={[styles.button, isDark && styles.lightButton]}
            placeholderStyle={isDark && styles.darkLabel}
            onPress={onRetry}
          >
            Try again
          </Button>
          {address ? (
            <Button
              transparent
              size="medium"
              style={styles.button}
              placeholderStyle={isDark && styles.lightLabel}
              onPress={() => void openAddress(address)}
            >
              Open outside the app
            </Button>
          ) : null}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 24,
    backgroundColor: COLOR_BASE_WHITE,
  },
  dark: { backgroundColor: COLOR_BASE_BLACK },
  text: { textAlign: 'center' },
  button: { paddingHorizontal: 24 },
  lightButton: { backgroundColor: COLOR_BASE_WHITE },
  darkLabel: { color: COLOR_BLACK_800 },
  lightLabel: { color: COLOR_BASE_WHITE },
});
