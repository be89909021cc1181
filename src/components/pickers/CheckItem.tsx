import { Pressable, StyleSheet, View } from 'react-native';
import { Checkmark } from '../icons/pictures/Checkmark';
import { Text } from '../Text';
import { COLOR_GREY_300, COLOR_GREY_600 } from '../theme/tokens';

type Props = { value: string; checked?: boolean; onPress: (value: string) => void };

/** A line of a list of choices. The caller keeps which one is checked. */
export const CheckItem = ({ value, checked = false, onPress }: Props) => (
  <Pressable
    testID="CheckItem"
    accessibilityRole="radio"
    accessibilityLabel={value}
    aria-checked={checked}
    onPress={() => onPress(value)}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <View style={styles.mark}>
      {checked && <Checkmark testID="CheckmarkIcon" fill="#31C80B" width={14} height={12} />}
    </View>
    <Text size="heading" style={styles.text}>
      {value}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 20,
    borderBottomWidth: 1,
    borderColor: COLOR_GREY_600,
  },
  pressed: { backgroundColor: COLOR_GREY_300 },
  mark: { width: 32, alignItems: 'center' },
  text: { flex: 1 },
});
