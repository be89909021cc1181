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
        onPress={() => setPass((count) => Math.max(count - 1, 0))}
        style={styles.button}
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
        onPress={() => setPass((count) => (count < maxValue ? count + 1 : count))}
        style={styles.button}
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
  count: { minWidth: 32, textAlign: 'center', fontWeight: '600' },
});
