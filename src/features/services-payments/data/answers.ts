import type { FormPhoto as Picture } from '@/core/utils/pictures';
import type { ServiceAnswer, ServiceQuestion, ServiceRecord } from '../records';

export const SERVICE_ANSWER_TYPES = {
  INPUT: 'input',
  BUTTON: 'button',
  IMAGE: 'image',
  TIME_PICKER: 'time picker',
} as const;
export const SERVICE_SELECTION_TYPES = { SINGLE: 'single', MULTIPLE: 'multiple' } as const;
export const SERVICE_COST_TYPES = { ADD: 'add', SET: 'set', DISCOUNT: 'discount' } as const;

export type AnswerValue = string | Picture[];

/** What the resident has answered to one question, and what that costs. */
export type QuestionValue = {
  costs: { customId: string; value: number | string }[];
  answers: { customId: string; value: AnswerValue }[];
  /** In percent of the whole price. */
  discount: number;
};

/** By the questions' `customId`. */
export type BookingValues = Record<string, QuestionValue>;

export const NO_ANSWER: QuestionValue = { costs: [], answers: [], discount: 0 };

export const mapPropsToValues = ({ questions }: ServiceRecord): BookingValues =>
  Object.fromEntries(questions.map(({ customId }) => [customId, NO_ANSWER]));

/** Whole dollars, or the words that stand in place of a price. */
function priceOf({ pricingValue }: ServiceAnswer): number | string {
  const number = Number(pricingValue ?? 0);
  return Number.isNaN(number) ? String(pricingValue) : Math.trunc(number);
}

export const isChosen = ({ answers }: QuestionValue, { customId }: ServiceAnswer) =>
  answers.some((one) => one.customId === customId);

/** What a tap on a button makes of the answers: it chooses, or takes back. */
export function pressAnswer(
  { selectType }: ServiceQuestion,
  value: QuestionValue,
  answer: ServiceAnswer,
): QuestionValue {
  const { customId, title, pricingType } = answer;
  const wasChosen = isChosen(value, answer);
  const isDiscount = pricingType === SERVICE_COST_TYPES.DISCOUNT;
  const own = {
    answers: wasChosen ? [] : [{ customId, value: title }],
    costs: wasChosen || isDiscount ? [] : [{ customId, value: priceOf(answer) }],
  };

  if (selectType === SERVICE_SELECTION_TYPES.SINGLE) {
    return { ...own, discount: isDiscount && !wasChosen ? Number(priceOf(answer)) || 0 : 0 };
  }
  if (selectType !== SERVICE_SELECTION_TYPES.MULTIPLE) return value;

  const others = <Item extends { customId: string }>(items: Item[]) =>
    items.filter((one) => one.customId !== customId);
  const percent = isDiscount ? Number(answer.pricingValue) || 0 : 0;
  return {
    answers: [...others(value.answers), ...own.answers],
    costs: [...others(value.costs), ...own.costs],
    discount: value.discount + (wasChosen ? -percent : percent),
  };
}

/** A text, a moment or pictures. What is empty is no answer. */
export const writeAnswer = (
  value: QuestionValue,
  { customId }: ServiceAnswer,
  written: AnswerValue,
): QuestionValue => ({
  ...value,
  answers: written.length > 0 ? [{ customId, value: written }] : [],
});
