import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { Answer, type IsDue, type Load } from './Answer';
import type { Question } from './records';
import { useOnForeground } from './useOnForeground';

let count = 0;

export type AnswerOptions<Data> = {
  /** Shown until the server has answered, such as the record of the list that one comes from. */
  initial?: Data;
  /** Whether it loads anew when somebody comes back to the screen: always, unless this says no. */
  isDue?: IsDue<Data>;
};

/**
 * The answer to a question. Screens that ask with the same key share it, and it loads anew when one
 * of them is returned to. A text or a number as the key makes it the screen's own.
 */
export function useAnswer<Data>(
  key: Question,
  request: Load<Data>,
  { initial, isDue }: AnswerOptions<Data> = {},
) {
  // The compiler would keep the answer as long as the question is the same. After a session it is another.
  'use no memo';
  const [owner] = useState(() => ++count);
  const isShared = Array.isArray(key);
  const id = JSON.stringify(isShared ? key : [owner, key]);
  const answer = Answer.to(id, initial);
  const said = useSyncExternalStore(answer.subscribe, () => answer.said);

  const load = useEffectEvent(request);
  const isWanted = key !== null;
  const navigation = use(NavigationContext);
  useEffect(() => {
    if (!isWanted) return;
    const leave = answer.askBy({
      load: (known, turn) => load(known, turn),
      isInFront: () => navigation?.isFocused() ?? true,
      // Around everything lies the drawer, which is no page.
      isOnPage: navigation?.getParent() !== undefined,
    });
    void answer.look();
    return leave;
  }, [answer, isWanted, navigation]);

  const look = () => {
    // What stands beside the screens is always in front.
    if (isShared && isWanted && navigation?.isFocused() !== false) void answer.look(isDue);
  };
  const comeBack = useEffectEvent(look);
  useEffect(() => navigation?.addListener('focus', () => comeBack()), [navigation]);
  useOnForeground(look);

  return { answer, ...said, isLoading: isWanted && said.isLoading };
}
