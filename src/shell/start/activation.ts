import { HttpClient } from '@/core/api/HttpClient';
import { config } from '@/core/config';
import { showMessage } from '@/core/flashMessage';
import { linkSegment } from '@/core/links/linkSegment';
import { failureText, whenLost, whenRefused } from '@/core/requests/failures';

const LOST = "We don't know whether your account is active now. Please try to log in.";

/** Tells whether the account is active now. */
export async function handleActivation(email: string, hash: string) {
  try {
    const address = `${config.API_URL}/activation/${linkSegment(email)}/${linkSegment(hash)}`;
    await new HttpClient()
      .get(address, {
        headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
        doesSomething: true,
      })
      .catch(whenRefused('Activation link mismatch.'))
      // The link counts once, so a second try would be refused.
      .catch(whenLost(LOST));
    showMessage({ type: 'success', message: 'Your account has been activated.' });
    return true;
  } catch (failure) {
    showMessage({ type: 'warning', message: failureText(failure) });
    return false;
  }
}
