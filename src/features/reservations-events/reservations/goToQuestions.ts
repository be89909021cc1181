import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import type { ReservationData } from '../data/reservationRequest';

/** The next step once the time is chosen: the amenity's own questions, if it has any. */
export function goToQuestions(
  navigation: Pick<ScreenNavigation, 'navigate'>,
  reservationData: ReservationData,
) {
  const hasQuestions = reservationData.amenity.questions.length > 0;
  navigation.navigate(
    hasQuestions ? SCREEN_NAMES.APP_RESERVATION_QUESTIONS : SCREEN_NAMES.APP_RESERVATION_SUMMARY,
    { reservationData },
  );
}
