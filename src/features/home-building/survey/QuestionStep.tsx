import { ArrowRightIcon } from 'phosphor-react-native/src/icons/ArrowRight';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '@/components/Button';
import { MultiChoiceList } from '@/components/pickers/MultiChoiceList';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_500, COLOR_BLACK_600 } from '@/components/theme/tokens';
import { RewardPoints } from '@/features/loyalty-rewards';
import type { RewardEntry } from '@/features/loyalty-rewards/records';
import type { SurveyRecord } from '../records';
import { SMALL_PHONE } from './CommentView';
import { RatingRow } from './RatingRow';

type Props = {
  survey: SurveyRecord;
  question: { title: string; answerOptions: string[] };
  answer: number[];
  onAnswer: (answer: number[]) => void;
  isLast: boolean;
  onNext: () => void;
  onClose: () => void;
  isBusy: boolean;
  reward: RewardEntry | null;
};

/** One question, and what can be answered to it. */
export function QuestionStep({
  survey: { type, subtype },
  question,
  answer,
  onAnswer,
  isLast,
  onNext,
  onClose,
  isBusy,
  reward,
}: Props) {
  const takesSeveral = type === 'Multiple choice';
  const options = question.answerOptions.map((label, id) => ({ id, label, value: id }));
  const isReady = answer.length > 0;
  const isTight = useWindowDimensions().height < SMALL_PHONE;

  return (
    <View style={[styles.step, isTight && styles.tight]}>
      <Text accessibilityRole="header" size="heading" style={styles.title}>
        {question.title}
      </Text>
      <View style={styles.line}>
        <Text style={styles.instruction}>
          {takesSeveral ? 'Choose your options' : 'Choose a single choice:'}
        </Text>
        {reward && <RewardPoints {...reward.activity} />}
      </View>
      {takesSeveral || type === 'Single choice' ? (
        <MultiChoiceList
          data={options}
          multiselect={takesSeveral}
          selectedOptions={answer.map((id) => options[id])}
          onSelectCallback={(chosen) => onAnswer(chosen.map(({ id }) => id))}
          isDisabled={isBusy}
        />
      ) : (
        <RatingRow
          subtype={subtype}
          value={answer[0]}
          onChange={(rating) => onAnswer([rating])}
          isDisabled={isBusy}
        />
      )}
      <View>
        <Button size="large" disabled={!isReady} loading={isBusy} onPress={onNext}>
          {isLast ? 'Submit' : 'Next'}
          {!isLast && (
            <ArrowRightIcon
              size={20}
              weight="light"
              color={isReady ? COLOR_BASE_WHITE : COLOR_BLACK_600}
              style={styles.arrow}
            />
          )}
        </Button>
        <Button isWayOut transparent size="large" placeholderStyle={styles.close} onPress={onClose}>
          Close
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: 20 },
  // Five options and both buttons fit.
  tight: { gap: 8 },
  title: { textAlign: 'center', fontWeight: '600' },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 28,
  },
  instruction: { color: COLOR_BLACK_500 },
  arrow: { marginLeft: 8 },
  close: { color: COLOR_BLACK_600 },
});
