import { CheckCircleIcon } from 'phosphor-react-native/src/icons/CheckCircle';
import { CircleIcon } from 'phosphor-react-native/src/icons/Circle';
import { Pressable, StyleSheet } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_GREEN_500, COLOR_GREY_600, COLOR_GREY_800 } from '@/components/theme/tokens';

type Props = { text: string; isMarked: boolean; onPress: () => void };

/** One of the choices of a filter; several can be marked. */
export const MarkRow = ({ text, isMarked, onPress }: Props) => (
  <Pressable
    accessibilityRole="checkbox"
    accessibilityLabel={text}
    aria-checked={isMarked}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <Text size="large" style={styles.text}>
      {text}
    </Text>
    {isMarked ? (
      <CheckCircleIcon size={24} weight="fill" color={COLOR_GREEN_500} />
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
