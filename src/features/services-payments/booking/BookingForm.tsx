import { InfoIcon } from 'phosphor-react-native/src/icons/Info';
import { useContext, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { ShowField } from '@/components/FormPage';
import { FormPart } from '@/components/FormPart';
import { Input } from '@/components/Input';
import { Text } from '@/components/Text';
import { TitledModal } from '@/components/TitledModal';
import { COLOR_PRIMARY } from '@/components/theme/tokens';
import type { Form } from '@/core/forms/useForm';
import { getServiceImageLink } from '@/core/utils/fileLinks';
import {
  pressAnswer,
  SERVICE_ANSWER_TYPES,
  SERVICE_SELECTION_TYPES,
  writeAnswer,
  type AnswerValue,
  type BookingValues,
} from '../data/answers';
import type { ServiceAnswer, ServiceQuestion } from '../records';
import { AnswerButton } from './answers/AnswerButton';
import { AnswerImagePicker } from './answers/AnswerImagePicker';
import { AnswerTimePicker } from './answers/AnswerTimePicker';

type Props = { form: Form<BookingValues>; questions: ServiceQuestion[] };

/** The questions about a service. */
export const BookingForm = ({ form, questions }: Props) => (
  <View style={styles.questions}>
    {questions.map((question) => (
      <View key={question.id} style={styles.question}>
        <FormPart form={form} name={question.customId}>
          <Title question={question} />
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

function Title({
  question: { title, selectType, isRequired, modal },
}: {
  question: ServiceQuestion;
}) {
  const [isInfoOpen, setIsInfoOpen] = useState(false);
  const isMultiple = selectType === SERVICE_SELECTION_TYPES.MULTIPLE;
  const text = (
    <Text size="large" style={styles.title}>
      {title}
      {isMultiple && ' (Select All that apply) '}
      {!isRequired && ' (Optional)'}
    </Text>
  );
  if (!modal) return text;

  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityHint="Additional Information"
        onPress={() => setIsInfoOpen(true)}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        {text}
        <InfoIcon size={20} weight="fill" color={COLOR_PRIMARY} />
      </Pressable>
      <TitledModal
        title="Additional Information"
        isVisible={isInfoOpen}
        onClose={() => setIsInfoOpen(false)}
      >
        <Text size="large">{modal}</Text>
      </TitledModal>
    </>
  );
}

type AnswerProps = Pick<Props, 'form'> & { question: ServiceQuestion; answer: ServiceAnswer };

function Answer({ form, question, answer }: AnswerProps) {
  const showField = useContext(ShowField);
  const { customId } = question;
  const value = form.values[customId];
  const written = value.answers[0]?.value;

  const onInputChange = (_: ServiceQuestion, changed: ServiceAnswer, input: AnswerValue) =>
    form.setFieldValue(customId, writeAnswer(value, changed, input));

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
            onFocus={({ currentTarget }) =>
              typeof currentTarget === 'object' && showField(currentTarget)
            }
            onBlur={() => showField(null)}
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
          methodForImagesExtension={getServiceImageLink}
          bigPhotoPlaceholder
        />
      );
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  questions: { gap: 16 },
  question: { gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  title: { flexShrink: 1, fontWeight: '600' },
  pressed: { opacity: 0.6 },
  answers: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  wide: { width: '100%' },
});
