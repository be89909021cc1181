import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { FormField } from '@/components/forms/FormField';
import { FormPage } from '@/components/forms/FormPage';
import { Text } from '@/components/Text';
import { COLOR_GREY_200, SPACE } from '@/components/theme/tokens';
import { useForm } from '@/core/forms/useForm';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { createShared, onSessionEnd } from '@/core/store';
import type { ReservationData } from '../data/reservationRequest';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ReservationQuestions: { reservationData: ReservationData };
  }
}

type Answers = Record<string, string>;

/** Whoever goes back for another time finds them again, until the booking is made or given up. */
const typed = createShared<{ calendar?: string; answers: Answers }>({ answers: {} });
onSessionEnd(() => typed.set({ answers: {} }));

/** What the building wants to know about a booking. */
export function ReservationQuestions({ navigation, route }: ScreenProps<'ReservationQuestions'>) {
  const { reservationData } = route.params;
  const { questions } = reservationData.amenity;
  // Each booking begins with a calendar of its own.
  const calendar = navigation
    .getState()
    .routes.find(({ name }) => name === SCREEN_NAMES.APP_RESERVATION_CALENDAR)?.key;
  const last = typed.get();
  const before = last.calendar === calendar ? last.answers : {};

  const form = useForm<Answers>({
    initialValues: Object.fromEntries(questions.map((_, index) => [index, before[index] ?? ''])),
    onChange: (changes) =>
      typed.set({ calendar, answers: { ...form.values, ...(changes as Answers) } }),
    canSend: ({ values }) =>
      questions.every(({ isRequired }, index) => !isRequired || values[index] !== ''),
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
