import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { FormField } from '@/components/forms/FormField';
import { FormPage } from '@/components/forms/FormPage';
import { Text } from '@/components/Text';
import { COLOR_GREY_200, SPACE } from '@/components/theme/tokens';
import { useForm } from '@/core/forms/useForm';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { UNSENT } from '@/core/requests/useSubmit';
import type { ReservationData } from '../data/reservationRequest';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ReservationQuestions: { reservationData: ReservationData };
  }
}

type Answers = Record<string, string>;

/** What the building wants to know about a booking. */
export function ReservationQuestions({ navigation, route }: ScreenProps<'ReservationQuestions'>) {
  const { reservationData } = route.params;
  const { id, questions } = reservationData.amenity;
  // Whoever goes back for another time finds the answers again. They belong to these very questions.
  const draft = `amenity ${id}: ${questions.map(({ question }) => question).join(' ')}`;

  const form = useForm<Answers>({
    initialValues: Object.fromEntries(questions.map((_, index) => [index, ''])),
    canSend: ({ values }) =>
      questions.every(({ isRequired }, index) => !isRequired || values[index] !== ''),
    isUnsaved: ({ isChanged }) => isChanged,
    draft,
    onSubmit: async (answers) => {
      const answered = questions.map(({ question, isRequired }, index) => ({
        question,
        isRequired,
        answer: answers[index],
      }));
      const amenity = { ...reservationData.amenity, questions: answered };
      navigation.navigate(SCREEN_NAMES.APP_RESERVATION_SUMMARY, {
        reservationData: { ...reservationData, amenity },
      });
      // They are sent with the booking only.
      return UNSENT;
    },
  });

  return (
    <FormPage
      contentStyle={styles.page}
      footer={
        <Button size="large" disabled={!form.canSend} onPress={() => void form.handleSubmit()}>
          Next
        </Button>
      }
    >
      {questions.map(({ question, isRequired }, index) => (
        <View key={index} style={styles.question}>
          <Text style={styles.text}>
            {question}
            {!isRequired && <Text style={styles.optional}>{' (optional)'}</Text>}
          </Text>
          <FormField
            form={form}
            name={String(index)}
            next={index < questions.length - 1 ? String(index + 1) : undefined}
            accessibilityLabel={question}
            placeholder="Write your answer"
            autoCorrect={false}
            autoCapitalize="none"
            maxLength={1000}
          />
        </View>
      ))}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, backgroundColor: COLOR_GREY_200 },
  question: { gap: SPACE.small },
  text: { fontWeight: '600' },
  optional: { fontWeight: '400' },
});
