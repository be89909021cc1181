import { useState } from 'react';
import { useLeaveQuestion } from '../dialogs/useLeaveQuestion';

/**
 * A page above a form, where a part of it is typed. `finish` leads back with what stands there; every
 * other way back asks first, as it drops the text.
 */
export function useStep({ isChanged }: { isChanged: boolean }, goBack: () => void) {
  const [isDone, setIsDone] = useState(false);
  const { goOn, question } = useLeaveQuestion(isChanged && !isDone);
  const finish = () => {
    setIsDone(true);
    goOn(goBack);
  };
  return { finish, question };
}
