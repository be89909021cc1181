import { listOf } from '@/core/api/lists';
import type { SurveyRecord, SurveyResponse } from '../records';

/** A survey comes with a list of questions, or is a single one itself. Ratings need no options. */
export function questionsOf({ questions, question, answersOptions }: SurveyRecord) {
  const several = listOf(questions).map(({ title, answerOptions }) => ({
    title,
    answerOptions: listOf(answerOptions),
  }));
  if (several.length > 0 || !question) return several;
  return [{ title: question, answerOptions: listOf(answersOptions) }];
}

const isChoice = ({ type }: SurveyRecord) => type === 'Single choice' || type === 'Multiple choice';

/** Without options to choose from, nobody could get past a question. */
export function hasQuestion(survey: SurveyRecord) {
  const questions = questionsOf(survey);
  const canBeAnswered = !isChoice(survey) || questions.every((one) => one.answerOptions.length > 0);
  return questions.length > 0 && canBeAnswered;
}

/** The lowest rating that needs no explanation. */
const SATISFIED = { thumbs: 1, smiley: 3, stars: 4 };

/** Whoever wasn't satisfied at last is asked what could be better. */
export const needsComment = ({ subtype }: SurveyRecord, answers: number[][]) =>
  subtype !== undefined && Number(answers.at(-1)?.[0]) < SATISFIED[subtype];

export const responseTo = (
  { startTriggerType, maintenanceId, reservationId }: SurveyRecord,
  answers: number[][],
  comment: string,
): SurveyResponse => ({
  answers,
  comment,
  ...(startTriggerType === 'workOrder' && { maintenanceId }),
  ...(startTriggerType === 'reservation' && { reservationId }),
});
