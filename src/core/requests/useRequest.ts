import { useState } from 'react';
import type { Question } from './records';
import { useAnswer, type AnswerOptions } from './useAnswer';
import { useFailureMessage } from './useFailureMessage';

/**
 * Loads what a screen shows: when it opens, again whenever `key` changes, and on `reload`. What was
 * there stays while the same loads anew, but never stands in for the answer to another key. While
 * the key is null, nothing loads. With a key like `['packages', clientId]` other screens share the
 * answer, and it follows every change of such records (see `changes`).
 */
export function useRequest<Data>(
  /** Gets the last answer to the same question, if there is one. */
  request: (known?: Data) => Promise<Data>,
  key: Question = '',
  options?: AnswerOptions<Data>,
) {
  const { answer, data, isLoading, ...said } = useAnswer(key, request, options);
  const error = isLoading ? '' : said.error;
  /** Gives what is there then: after a failure, what was there before. */
  const reload = async () => {
    await answer.ask();
    return answer.said.data;
  };

  const [isRefreshing, setIsRefreshing] = useState(false);
  /**
   * When somebody asks for it over what is there, as by pulling a list down. Only then it makes room for
   * a spinner, and a failure is told.
   */
  const refresh = async () => {
    setIsRefreshing(true);
    await reload();
    setIsRefreshing(false);
  };
  useFailureMessage(isRefreshing ? error : '');

  return { data, error, isLoading, reload, refresh, isRefreshing };
}
