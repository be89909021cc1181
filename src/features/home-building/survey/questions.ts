import type { SurveyRecord, SurveyResponse } from '../records';

/** A survey comes with a list of questions, or is a single one itself. */
export function questionsOf({ questions, question, answersOptions }: SurveyRecord) {
  if (questions?.length) return questions;
  return question ? [{ title: question, answerOptions: answersOptions ?? [] }] : [];
}

export const hasQuestion = (survey: SurveyRecord) => questionsOf(survey).length > 0;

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
