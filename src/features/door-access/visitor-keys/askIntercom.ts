import type { AsyncAction } from '@/core/store';
import { tokens } from '../vendors/butterflymx';
import { askVendor } from '../vendors/openings';
import { Refusal } from '../vendors/vendor';

/**
 * Asks the intercom for something in the resident's name, also when their token has expired. Rejects
 * when it says no, and when the resident isn't signed in there any more.
 */
export const askIntercom =
  <Answer>(request: (accessToken: string) => Promise<Answer>): AsyncAction<Answer> =>
  async (dispatch) => {
    const outcome = await dispatch(
      askVendor({
        key: 'butterflymx',
        step: (run) => tokens.ask(run, (accessToken) => run.wait(request(accessToken))),
      }),
    );
    if (outcome.end === 'done') return outcome.result;
    throw outcome.end === 'failed' ? outcome.failure : new Refusal('Please log in to ButterflyMX.');
  };
