import { HttpClient } from '@/core/api/HttpClient';
import { config } from '@/core/config';
import { showMessage } from '@/core/flashMessage';
import { linkSegment } from '@/core/links/linkSegment';

/** Tells whether the account is active now. */
export async function handleActivation(email: string, hash: string) {
  try {
    const address = `${config.API_URL}/activation/${linkSegment(email)}/${linkSegment(hash)}`;
    await new HttpClient().get(address, {
      headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    });
    showMessage({ type: 'success', message: 'Your account has been activated.' });
    return true;
  } catch {
    showMessage({ type: 'warning', message: 'Activation link mismatch.' });
    return false;
  }
}
