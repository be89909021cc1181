import { StyleSheet } from 'react-native';
import { Text } from '@/components/Text';
import { Touchable } from '@/components/Touchable';
import type { WritingOption } from '../data/writingOptions';

type Props = {
  aiOption: WritingOption;
  onPress: (option: WritingOption) => void;
  isDisabled: boolean;
};

/** One way to change the text. */
export const AIOptionItem = ({ aiOption, onPress, isDisabled }: Props) => (
  <Touchable
    accessibilityLabel={`AI prompt: ${aiOption.guidelineShort}`}
    disabled={isDisabled}
    onPress={() => onPress(aiOption)}
    style={[styles.row, isDisabled && styles.disabled]}
  >
    <Text size="large" style={styles.icon}>
      {aiOption.icon}
    </Text>
    <Text size="large">{aiOption.guidelineShort}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  icon: { width: 24 },
  disabled: { opacity: 0.3 },
});
