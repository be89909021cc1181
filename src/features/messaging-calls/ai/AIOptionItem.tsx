import { Pressable, StyleSheet } from 'react-native';
import { Text } from '@/components/Text';
import type { WritingOption } from '../data/writingOptions';

type Props = {
  aiOption: WritingOption;
  onPress: (option: WritingOption) => void;
  isDisabled: boolean;
};

/** One way to change the text. */
export const AIOptionItem = ({ aiOption, onPress, isDisabled }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={`AI prompt: ${aiOption.guidelineShort}`}
    disabled={isDisabled}
    onPress={() => onPress(aiOption)}
    style={({ pressed }) => [styles.row, pressed && styles.pressed, isDisabled && styles.disabled]}
  >
    <Text size="large" style={styles.icon}>
      {aiOption.icon}
    </Text>
    <Text size="large">{aiOption.guidelineShort}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  icon: { width: 24 },
  pressed: { opacity: 0.6 },
  disabled: { opacity: 0.3 },
});
