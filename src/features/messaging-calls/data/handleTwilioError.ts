import { showMessage } from '@/core/flashMessage';
import type { VoiceError } from '@/platform/voice';

const TEXTS: Partial<Record<number, string>> = {
  31000: 'Invalid Gateway response. Please try again later.',
  31001: 'SIP: 400 Bad Request. Please check your request and try again.',
  31002: 'Connection declined. Please check your network connection.',
  31003: 'SIP: 403 Forbidden. You do not have permission to make this call.',
  31005: 'SIP: 404 Not Found. The number you are trying to reach is not available.',
  31006: 'SIP: 408 Request Timeout. The call request timed out. Please try again.',
  31007: 'SIP: 409 Conflict. There is a conflict with the call request.',
  31008: 'SIP: 480 Temporarily Unavailable. The called party is temporarily unavailable.',
  31009: 'SIP: 486 Busy Here. The called party is currently busy.',
  31010:
    'SIP: 503 Service Unavailable. The service is currently unavailable. Please try again later.',
  32000: 'Call disconnected by the caller. The call was ended by the caller.',
  32001: 'Call disconnected by Twilio. The call was ended by Twilio.',
  32002: 'Invalid From phone number. Please check the From number and try again.',
  32003: 'Invalid To phone number. Please check the To number and try again.',
  32004: 'Invalid TwiML response. Please check your TwiML and try again.',
};

export function handleTwilioError(error: VoiceError) {
  const { code, message } = error;
  console.error(`Twilio Error [${code}]:`, error);
  const text = TEXTS[code] ?? `An unknown error occurred: ${message}`;
  showMessage({ message: `[${code}] ${text}`, type: 'danger' });
}
