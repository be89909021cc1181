import { isDevelopment } from '@/core/config';
import { decodePhoneMask, PHONE_MASK } from '@/core/utils/phone';

type Phone = string | number | null | undefined;

/** As it stands in its field. Developers may try numbers of any form. */
export const phoneText = (phone: Phone) =>
  isDevelopment() ? String(phone ?? '') : PHONE_MASK.resolve(phone) || String(phone ?? '');

/** What the server is sent for it. */
export const phoneNumber = (text: string) => (isDevelopment() ? text : decodePhoneMask(text));

/** Empty, or with all its digits. */
export const isWholePhone = (text: string) =>
  isDevelopment() || text === '' || String(decodePhoneMask(text)).length === 10;
