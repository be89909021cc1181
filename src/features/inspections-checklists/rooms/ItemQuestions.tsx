import { StyleSheet, View } from 'react-native';
import { MultiChoiceList } from '@/components/pickers/MultiChoiceList';
import { Text } from '@/components/Text';
import { COLOR_PRIMARY, SPACE } from '@/components/theme/tokens';
import type { RoomItem } from '../records';
import type { ChangeItem, ItemState } from './ItemPhotos';
import type { RoomsRecord } from './record';
import { SmallSwitch } from './SmallSwitch';

type Question = NonNullable<RoomItem['questions']>[number];
type Props = Pick<ItemState, 'item'> & { kind: RoomsRecord['kind']; change: ChangeItem };

const YES = { id: 'yes', value: 'yes', label: 'Yes' };
const NO = { id: 'no', value: 'no', label: 'No' };

/** Questions to be answered with yes or no. */
export const ItemQuestions = ({ kind, item, change }: Props) =>
  item.questions?.map((question) => {
    const answer = (value: boolean) => {
      if (value === question.answer) return;
      change((now) => ({
        item: {
          ...now.item,
          questions: now.item.questions?.map((one) =>
            one.id === question.id ? { ...one, answer: value } : one,
          ),
        },
      }));
    };
    const Answer = kind === 'checklist' ? Switch : Choice;
    return <Answer key={question.id} question={question} onAnswer={answer} />;
  });

type AnswerProps = { question: Question; onAnswer: (answer: boolean) => void };

const Choice = ({ question: { question, answer }, onAnswer }: AnswerProps) => (
  <View style={styles.question}>
    <Text size="large">{question}</Text>
    <MultiChoiceList
      data={[YES, NO]}
      selectedOptions={typeof answer === 'boolean' ? [answer ? YES : NO] : []}
      onSelectCallback={([chosen]) => onAnswer(chosen === YES)}
      styleContainer={styles.choices}
      styleOption={styles.choice}
    />
  </View>
);

const Switch = ({ question: { question, answer }, onAnswer }: AnswerProps) => (
  <View style={styles.row}>
    <Text size="large" style={styles.text}>
      {question}
    </Text>
    <SmallSwitch
      label={question}
      isOn={Boolean(answer)}
      onChange={() => onAnswer(!answer)}
      color={COLOR_PRIMARY}
    >
      <View style={styles.ends}>
        <Text size="caption">NO</Text>
        <Text size="caption">YES</Text>
      </View>
    </SmallSwitch>
  </View>
);

const styles = StyleSheet.create({
  question: { gap: SPACE.small },
  choices: { flexDirection: 'row', gap: SPACE.medium },
  choice: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.medium },
  text: { flex: 1 },
  ends: { width: 56, flexDirection: 'row', justifyContent: 'space-between' },
});
