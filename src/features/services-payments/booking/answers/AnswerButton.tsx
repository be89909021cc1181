import { StyleSheet } from 'react-native';
import { chosenState } from '@/components/chosenState';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_GREY_800,
  COLOR_PRIMARY,
  COLOR_SUPER_LIGHT_PRIMARY,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { answeredWith, type BookingValues } from '../../data/answers';
import type { ServiceAnswer, ServiceQuestion } from '../../records';

type Props = {
  answer: ServiceAnswer;
  question: ServiceQuestion;
  values: BookingValues;
  onAnswerPress: (question: ServiceQuestion, answer: ServiceAnswer) => void;
};

/** Two of these share a row, unless one has more to say. */
const SHORT = 18;

/** An answer to choose. It may have a price. */
export function AnswerButton({ answer, question, values, onAnswerPress }: Props) {
  const isOn = answeredWith(values[question.customId], answer) !== undefined;
  return (
    <Touchable
      accessibilityLabel={answer.title}
      {...chosenState(isOn)}
      onPress={() => onAnswerPress(question, answer)}
      style={[styles.button, answer.title.length > SHORT && styles.wide, isOn && styles.chosen]}
    >
      <Text style={styles.title}>{answer.title}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    // With the gap between them, two fill the row.
    flexBasis: '45%',
    flexGrow: 1,
    minHeight: 48,
    justifyContent: 'center',
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: COLOR_GREY_800,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  wide: { flexBasis: '100%' },
  chosen: { borderColor: COLOR_PRIMARY, backgroundColor: COLOR_SUPER_LIGHT_PRIMARY },
  title: { textAlign: 'center' },
});
