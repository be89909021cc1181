import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { COLOR_BLACK_600, COLOR_PRIMARY } from '@/components/theme/tokens';
import { useHasUnsent } from '@/core/forms/drafts';
import { splash } from '@/platform/splash';
import { useLogOut } from '../useLogOut';

const LONG = 6000;

/** While the app starts. A wait that gets long says so, and has ways out. */
export function StartWait({ onRetry }: { onRetry: () => void }) {
  const [isLong, setIsLong] = useState(false);
  const [asks, setAsks] = useState(false);
  const hasUnsent = useHasUnsent();
  const logOut = useLogOut();

  useEffect(() => {
    if (isLong) return;
    const timer = setTimeout(() => {
      // A phone's launch screen would cover it.
      splash.hide();
      setIsLong(true);
    }, LONG);
    return () => clearTimeout(timer);
  }, [isLong]);

  const retry = () => {
    setIsLong(false);
    setAsks(false);
    onRetry();
  };

  return (
    <View style={styles.page}>
      <ActivityIndicator accessibilityLabel="Loading" size={30} color={COLOR_PRIMARY} />
      {isLong && (
        <>
          <Text key={String(asks)} accessibilityRole="alert" size="large" style={styles.text}>
            {asks
              ? "Something you have entered isn't saved yet. Log out without it?"
              : 'This takes longer than usual.'}
          </Text>
          <Button size="medium" style={styles.button} onPress={retry}>
            Try again
          </Button>
          <Button
            transparent
            size="medium"
            style={styles.button}
            onPress={hasUnsent && !asks ? () => setAsks(true) : logOut}
          >
            {asks ? 'Yes, log out' : 'Log out'}
          </Button>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  text: { color: COLOR_BLACK_600, textAlign: 'center' },
  button: { minWidth: 132, paddingHorizontal: 24 },
});
