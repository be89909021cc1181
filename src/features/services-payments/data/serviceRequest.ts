import { createFormData } from '@/core/utils/formData';
import { calculateTotalPrice } from '@/core/utils/price';
import type { ServiceRecord } from '../records';
import { SERVICE_ANSWER_TYPES, type BookingValues } from './answers';

/** What the server gets to know of a request. Prices in words have a field of their own. */
export function createServiceRequest(service: ServiceRecord, values: BookingValues): FormData {
  const { name, fixedPrice, questions } = service;
  const answersTo = (customId: string) => values[customId].answers.map(({ value }) => value);

  const texts = questions
    .filter(({ customId }) => !customId.includes('image'))
    .map(({ title, customId }) => ({ question: title, answers: answersTo(customId) }));
  const pictures = questions
    .filter(({ answers }) => answers.some(({ type }) => type === SERVICE_ANSWER_TYPES.IMAGE))
    .flatMap(({ customId }) => answersTo(customId).flat());

  const total = calculateTotalPrice(values);
  const price =
    typeof total === 'string' ? { customPrice: total, price: 0 } : { price: fixedPrice || total };

  return createFormData({
    questions: texts,
    name,
    ...price,
    ...Object.fromEntries(pictures.map((picture, index) => [`image${index + 1}`, picture])),
  });
}
