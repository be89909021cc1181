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

const NO_ANSWER: QuestionValue = { costs: [], answers: [], discount: 0 };

export const mapPropsToValues = ({ questions }: ServiceRecord): BookingValues =>
  Object.fromEntries(questions.map(({ customId }) => [customId, NO_ANSWER]));

/** Whole dollars, or the words that stand in place of a price. */
function priceOf({ pricingValue }: ServiceAnswer): number | string {
  const number = Number(pricingValue ?? 0);
  return Number.isNaN(number) ? String(pricingValue) : Math.trunc(number);
}

/** What was answered with this control; others may stand beside it. */
export const answeredWith = ({ answers }: QuestionValue, { customId }: ServiceAnswer) =>
  answers.find((one) => one.customId === customId)?.value;

/** Whether something was typed or photographed. What was tapped is soon tapped again. */
export const isWritten = ({ questions }: ServiceRecord, values: BookingValues) =>
  questions.some(({ customId, answers }) =>
    answers
      .filter(
        ({ type }) => type === SERVICE_ANSWER_TYPES.INPUT || type === SERVICE_ANSWER_TYPES.IMAGE,
      )
      .some((answer) => answeredWith(values[customId], answer)?.length),
  );

/** The page may have been open for long since the time was chosen. */
export const isTimeOver = ({ answers }: ServiceQuestion, value: QuestionValue, now: number) =>
  answers
    .filter(({ type }) => type === SERVICE_ANSWER_TYPES.TIME_PICKER)
    .some((answer) => Date.parse(String(answeredWith(value, answer))) < now);

/** As if it were answered now: what was begun days ago mustn't keep the price of that day. */
export const withNewestPrices = ({ questions }: ServiceRecord, values: BookingValues) =>
  Object.fromEntries(
    questions.map((question) => [
      question.customId,
      values[question.customId].answers.reduce((anew, { customId, value }) => {
        const answer = question.answers.find((one) => one.customId === customId);
        if (!answer) return anew;
        return answer.type === SERVICE_ANSWER_TYPES.BUTTON
          ? pressAnswer(question, anew, answer)
          : writeAnswer(question, anew, answer, value);
      }, NO_ANSWER),
    ]),
  );

const without = <Item extends { customId: string }>({ customId }: ServiceAnswer, items: Item[]) =>
  items.filter((one) => one.customId !== customId);

/** What a tap on a button makes of the answers: it chooses, or takes back. */
export function pressAnswer(
  { selectType }: ServiceQuestion,
  value: QuestionValue,
  answer: ServiceAnswer,
): QuestionValue {
  const { customId, title, pricingType } = answer;
  const wasChosen = answeredWith(value, answer) !== undefined;
  const isDiscount = pricingType === SERVICE_COST_TYPES.DISCOUNT;
  const own = {
    answers: wasChosen ? [] : [{ customId, value: title }],
    costs: wasChosen || isDiscount ? [] : [{ customId, value: priceOf(answer) }],
  };

  if (selectType === SERVICE_SELECTION_TYPES.SINGLE) {
    return { ...own, discount: isDiscount && !wasChosen ? Number(priceOf(answer)) || 0 : 0 };
  }
  if (selectType !== SERVICE_SELECTION_TYPES.MULTIPLE) return value;

  const percent = isDiscount ? Number(answer.pricingValue) || 0 : 0;
  return {
    answers: [...without(answer, value.answers), ...own.answers],
    costs: [...without(answer, value.costs), ...own.costs],
    discount: value.discount + (wasChosen ? -percent : percent),
  };
}

/** A text, a moment or pictures. What is empty is no answer. A button that it replaces costs nothing. */
export function writeAnswer(
  { selectType }: ServiceQuestion,
  value: QuestionValue,
  answer: ServiceAnswer,
  written: AnswerValue,
): QuestionValue {
  const own = written.length > 0 ? [{ customId: answer.customId, value: written }] : [];
  return selectType === SERVICE_SELECTION_TYPES.MULTIPLE
    ? { ...value, answers: [...without(answer, value.answers), ...own] }
    : { ...NO_ANSWER, answers: own };
}
