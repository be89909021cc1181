import { showMessage } from '@/core/flashMessage';
import { openAddress } from '@/core/utils/openAddress';

/** Opens the phone's own mail app. */
export async function writeMail(address?: string | null) {
  const hasOpened = address
    ? await openAddress(`mailto:${address}`, { schemes: ['mailto'] })
    : false;
  if (!hasOpened) showMessage({ type: 'warning', message: 'Email is not available' });
}
