import { CircleIcon } from 'phosphor-react-native/src/icons/Circle';
import { RadioButtonIcon } from 'phosphor-react-native/src/icons/RadioButton';
import { Pressable, StyleSheet } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_GREY_600, COLOR_GREY_800, COLOR_PRIMARY } from '@/components/theme/tokens';

type Props = { text: string; isChosen: boolean; onPress: () => void };

/** One of several buildings, phases or people, of which one is chosen. */
export const RadioRow = ({ text, isChosen, onPress }: Props) => (
  <Pressable
    accessibilityRole="radio"
    accessibilityLabel={text}
    aria-checked={isChosen}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <Text size="large" style={styles.text}>
      {text}
    </Text>
    {isChosen ? (
      <RadioButtonIcon size={24} weight="fill" color={COLOR_PRIMARY} />
    ) : (
      <CircleIcon size={24} color={COLOR_GREY_800} />
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 56,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_GREY_600,
  },
  pressed: { opacity: 0.6 },
  text: { flex: 1 },
});
