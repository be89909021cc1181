let last: Promise<unknown> = Promise.resolve();

/**
 * For the permissions that the app asks for by itself when it starts. Android shows one question at a
 * time: a second one would be dropped, and the answer to the first would never arrive.
 */
export function askInTurn<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  const answer = last.then(ask);
  last = answer.catch(() => {});
  return answer;
}
