import { MinusIcon } from 'phosphor-react-native/src/icons/Minus';
import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { BORDER, COLOR_BLACK_800, RADIUS, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';

type Props = {
  pass: number;
  isDisabled: boolean;
  maxValue: number;
  setPass: (update: (pass: number) => number) => void;
};

/** How many guests come along. */
export const GuestPassCounter = ({ pass, isDisabled, maxValue, setPass }: Props) => (
  <View style={styles.row}>
    {!isDisabled && (
      <Touchable
        accessibilityLabel="One guest less"
        disabled={pass === 0}
        onPress={() => setPass((count) => Math.max(count - 1, 0))}
        style={[styles.button, pass === 0 && styles.off]}
      >
        <MinusIcon size={20} color={COLOR_BLACK_800} />
      </Touchable>
    )}
    <Text size="title" accessibilityLiveRegion="polite" style={styles.count}>
      {pass}
    </Text>
    {!isDisabled && (
      <Touchable
        accessibilityLabel="One guest more"
        disabled={pass >= maxValue}
        onPress={() => setPass((count) => (count < maxValue ? count + 1 : count))}
        style={[styles.button, pass >= maxValue && styles.off]}
      >
        <PlusIcon size={20} color={COLOR_BLACK_800} />
      </Touchable>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.medium },
  button: {
    ...BORDER,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.small,
  },
  off: { opacity: 0.3 },
  count: { minWidth: 32, textAlign: 'center', fontWeight: '600' },
});
