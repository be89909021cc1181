import { RequestFailure } from '@/core/requests/failures';
import type { Answer } from './HttpClient';

/**
 * Something between the phone and the server may answer in its place. What lacks this field isn't
 * the record that was asked for, and must not replace a good one.
 */
export async function expectRecord<Data extends object>(
  request: Promise<Answer<Data>>,
  field: keyof Data,
): Promise<Answer<Data>> {
  const answer = await request;
  if (!answer.data?.[field]) throw new RequestFailure('failed', { status: answer.status });
  return answer;
}
