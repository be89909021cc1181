import { useEffect, useState } from 'react';
import { followUp } from '@/core/requests/followUp';
import { links } from '@/platform/links';
import { whenIdle } from '@/platform/whenIdle';
import { handleLink, handleStartLink, type MayLeave } from './links';
import { forgetSentFiles, takeBackKey } from './signOutSteps';
import { logoutOnUpdate, logoutWithoutToken } from './storedSession';

type Question = { text: string; answer: (mayLeave: boolean) => void };

/**
 * What the app checks when it starts. A link that came meanwhile, or that started the app, waits for
 * the checks: they may sign somebody out. The result is what to ask before a link does that.
 */
export function useStart(isNavigationReady: boolean) {
  const [question, setQuestion] = useState<Question | null>(null);

  useEffect(() => {
    if (!isNavigationReady) return;
    const mayLeave: MayLeave = (text) =>
      new Promise((resolve) => {
        const answer = (isAgreed: boolean) => {
          setQuestion(null);
          resolve(isAgreed);
        };
        setQuestion({ text, answer });
      });
    const checked = logoutOnUpdate().then(logoutWithoutToken);
    checked.then(() => handleStartLink(mayLeave));
    return links.onLink((url) => {
      if (url) checked.then(() => handleLink(url, mayLeave));
    });
  }, [isNavigationReady]);

  useEffect(() => whenIdle(() => void followUp('The ready key', takeBackKey)), []);
  useEffect(() => whenIdle(() => void followUp('Sent files', forgetSentFiles)), []);

  return question;
}
