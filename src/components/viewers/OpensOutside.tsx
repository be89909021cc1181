import { ArrowSquareOutIcon } from 'phosphor-react-native/src/icons/ArrowSquareOut';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { openAddress } from '@/core/links/openAddress';
import { Button } from '../Button';
import { Text } from '../Text';
import { COLOR_BLACK_600, COLOR_PRIMARY } from '../theme/tokens';

type Props = { address: string; onOpened?: () => void };

/** Hands what the app can't show itself to the device: at once, and again on a press. */
export function OpensOutside({ address, onOpened }: Props) {
  const [hasFailed, setHasFailed] = useState(false);

  const open = () =>
    openAddress(address, { schemes: OUTSIDE }).then((isOpen) => {
      setHasFailed(!isOpen);
      if (isOpen) onOpened?.();
    });
  const openAtOnce = useEffectEvent(open);
  useEffect(() => void openAtOnce(), []);

  return (
    <View style={styles.place}>
      <ArrowSquareOutIcon size={40} color={COLOR_PRIMARY} />
      <Text size="large" accessibilityLiveRegion="polite" style={styles.text}>
        {hasFailed ? 'It did not open by itself.' : 'This opens outside the app.'}
      </Text>
      <Button size="medium" style={styles.button} onPress={() => void open()}>
        Open
      </Button>
    </View>
  );
}

export const OUTSIDE = ['http', 'https', 'tel', 'mailto'];

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  text: { color: COLOR_BLACK_600, textAlign: 'center' },
  button: { paddingHorizontal: 32 },
});
