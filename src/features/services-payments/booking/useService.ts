import { useRequest } from '@/core/requests/useRequest';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { withQuestions } from '../data/formatServices';
import type { BookingTypeRecord, ServiceQuestion } from '../records';
import {
  getServicesData,
  getServicesQuestionsData,
  selectServicesQuestions,
} from '../state/services';

export type GivenService = BookingTypeRecord & { questions?: ServiceQuestion[] };

/** A service with its questions. The home page knows neither these nor what the shop has. */
export function useService(given: GivenService | undefined) {
  const dispatch = useAppDispatch();
  const questions = useAppSelector(selectServicesQuestions);
  const isWhole = !given || given.questions !== undefined;
  const { data, error, reload } = useRequest(
    () => Promise.all([dispatch(getServicesQuestionsData()), dispatch(getServicesData())]),
    isWhole ? null : given.id,
  );
  const service =
    given && (isWhole || data) ? withQuestions(given, given.questions ?? questions) : undefined;
  return { service, error, reload };
}
