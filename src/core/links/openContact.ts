import { showMessage } from '@/core/flashMessage';
import { openAddress } from './openAddress';

const MISSING = {
  tel: 'Phone number is not available',
  mailto: 'Email is not available',
  sms: 'Phone number is not available',
};

/** Calls, writes an e-mail or a text message: `openContact('tel', '3125550142')`. */
export async function openContact(
  scheme: keyof typeof MISSING,
  contact: string | number | null | undefined,
) {
  if (contact && (await openAddress(`${scheme}:${contact}`, { schemes: [scheme] }))) return;
  const message = contact ? `Nothing on this device opens ${contact}` : MISSING[scheme];
  showMessage({ type: 'warning', message });
}
