import type {
  BookingCategory,
  BookingTypeRecord,
  ServiceQuestion,
  ServiceRecord,
} from '../records';

export type ServiceGroup = { category: string; services: ServiceRecord[] };

export const withQuestions = (
  service: BookingTypeRecord,
  questions: ServiceQuestion[] = [],
): ServiceRecord => ({
  ...service,
  questions: questions.filter(({ bookingTypeId }) => bookingTypeId?.id === service.id),
});

/** The catalogue: each category with its services, and these with their questions. */
export const formatServices = (
  questions: ServiceQuestion[] | undefined,
  types: BookingTypeRecord[],
  categories: BookingCategory[],
): ServiceGroup[] =>
  categories.map(({ id, name }) => ({
    category: name,
    services: types
      .filter(({ category }) => category === id)
      .map((service) => withQuestions(service, questions)),
  }));
