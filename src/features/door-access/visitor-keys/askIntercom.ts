import type { AsyncAction } from '@/core/store';
import { tokens } from '../vendors/butterflymx';
import { carryOut } from '../vendors/runs';

/**
 * Asks the intercom for something in the resident's name, also when their token has expired. Rejects
 * when it says no, and when the resident has gone meanwhile.
 */
export const askIntercom =
  <Answer>(request: (accessToken: string) => Promise<Answer>): AsyncAction<Answer> =>
  (dispatch, getState) =>
    new Promise((resolve, reject) => {
      void carryOut({
        ...{ key: 'butterflymx', kind: 'use', dispatch, getState },
        step: async (run) =>
          resolve(await tokens.ask(run, (accessToken) => run.wait(request(accessToken)))),
        onFailure: (_, failure) => reject(failure),
      }).then(() => reject(new Error('Nobody waits for this any more.')));
    });
