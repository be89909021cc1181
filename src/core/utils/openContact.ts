import { showMessage } from '@/core/flashMessage';
import { openAddress } from './openAddress';

/** Calls, writes an e-mail or a text message: `openContact('tel', '3125550142')`. */
export async function openContact(scheme: 'tel' | 'mailto' | 'sms', contact: string) {
  if (await openAddress(`${scheme}:${contact}`, { schemes: [scheme] })) return;
  showMessage({ type: 'warning', message: `Nothing on this device opens ${contact}` });
}
