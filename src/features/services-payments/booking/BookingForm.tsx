import { StyleSheet, View } from 'react-native';
import { FormPart } from '@/components/forms/FormPart';
import { Input } from '@/components/forms/Input';
import type { Form } from '@/core/forms/useForm';
import {
  answeredWith,
  pressAnswer,
  SERVICE_ANSWER_TYPES,
  writeAnswer,
  type AnswerValue,
  type BookingValues,
} from '../data/answers';
import type { ServiceAnswer, ServiceQuestion } from '../records';
import { AnswerButton } from './answers/AnswerButton';
import { AnswerImagePicker } from './answers/AnswerImagePicker';
import { AnswerTimePicker } from './answers/AnswerTimePicker';
import { QuestionTitle } from './QuestionTitle';

type Props = { form: Form<BookingValues>; questions: ServiceQuestion[] };

/** The questions about a service. */
export const BookingForm = ({ form, questions }: Props) => (
  <View style={styles.questions}>
    {questions.map((question) => (
      <View key={question.id} style={styles.question}>
        <FormPart form={form} name={question.customId}>
          <QuestionTitle question={question} />
        </FormPart>
        <View style={styles.answers}>
          {question.answers.map((answer) => (
            <Answer key={answer.id} form={form} question={question} answer={answer} />
          ))}
        </View>
      </View>
    ))}
  </View>
);

type AnswerProps = Pick<Props, 'form'> & { question: ServiceQuestion; answer: ServiceAnswer };

function Answer({ form, question, answer }: AnswerProps) {
  const { customId } = question;
  const value = form.values[customId];
  const written = answeredWith(value, answer);

  const onInputChange = (_: ServiceQuestion, changed: ServiceAnswer, input: AnswerValue) =>
    form.setFieldValue(customId, writeAnswer(question, value, changed, input));

  switch (answer.type) {
    case SERVICE_ANSWER_TYPES.BUTTON:
      return (
        <AnswerButton
          answer={answer}
          question={question}
          values={form.values}
          onAnswerPress={() => {
            form.setFieldTouched(customId);
            form.setFieldValue(customId, pressAnswer(question, value, answer));
          }}
        />
      );
    case SERVICE_ANSWER_TYPES.INPUT:
      return (
        <View style={styles.wide}>
          <Input
            accessibilityLabel={question.title}
            placeholder={answer.placeholder ?? ''}
            value={typeof written === 'string' ? written : ''}
            onChangeText={(text) => onInputChange(question, answer, text)}
          />
        </View>
      );
    case SERVICE_ANSWER_TYPES.TIME_PICKER:
      return (
        <View style={styles.wide}>
          <AnswerTimePicker
            answer={answer}
            question={question}
            values={form.values}
            onInputChange={onInputChange}
          />
        </View>
      );
    case SERVICE_ANSWER_TYPES.IMAGE:
      return (
        <AnswerImagePicker
          answer={answer}
          question={question}
          value={Array.isArray(written) ? written : []}
          onInputChange={onInputChange}
        />
      );
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  questions: { gap: 16 },
  question: { gap: 4 },
  answers: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  wide: { width: '100%' },
});
