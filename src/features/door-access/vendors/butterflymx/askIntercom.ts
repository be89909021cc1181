import { whenRefused } from '@/core/requests/failures';
import type { AsyncAction } from '@/core/store';
import { carryOut } from '../runs';
import { Refusal } from '../vendor';
import { tokens } from '.';

/**
 * Asks the intercom for something in the resident's name, also when their token has expired. Rejects
 * with `refusal` when it says no, and when the resident isn't signed in there any more.
 */
export const askIntercom =
  <Answer>(
    request: (accessToken: string) => Promise<Answer>,
    refusal: string,
  ): AsyncAction<Answer> =>
  async (dispatch) => {
    const outcome = await dispatch(
      carryOut('butterflymx', {
        step: (run) => tokens.ask(run, (accessToken) => run.wait(request(accessToken))),
      }),
    );
    if (outcome.end === 'done') return outcome.result;
    if (outcome.end === 'dropped') throw new Refusal('Please log in to ButterflyMX first.');
    if (outcome.failure instanceof Refusal) throw outcome.failure;
    return whenRefused(refusal)(outcome.failure);
  };
