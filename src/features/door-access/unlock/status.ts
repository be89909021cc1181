import { textOf } from '@/core/requests/failures';

export const KEYLESS_STATUS = {
  InProgress: 'UNLOCKING',
  NoDoorDetected: 'NO_DOOR_DETECTED',
  NoAccess: 'NO_ACCESS',
  Failed: 'FAILED',
  Success: 'SUCCESS',
} as const;
export type KeylessStatus = (typeof KEYLESS_STATUS)[keyof typeof KEYLESS_STATUS];

export const LOCK_STATUS_STRINGS = {
  UNLOCKING: 'Connecting to the lock…',
  NO_DOOR_DETECTED: 'No Door Detected',
  HINT_IN_PROGRESS: 'Hold your phone close to the lock to unlock the door',
  HINT_IN_PROGRESS_DORMA: 'Touch the lock with your phone to unlock the door',
  ERROR_HINT_NO_DOOR:
    'We couldn’t find a nearby door to unlock. Make sure you’re close to the door and Bluetooth is enabled, then try again.',
  STATUS_TITLES: {
    SUCCESS: 'Door Unlocked!',
    FAILED: 'Unlock Failed',
    NO_ACCESS: 'No Access to the Door',
  },
  STATUS_DESCRIPTIONS: {
    SUCCESS: 'You’re all set. The door is open—welcome in!',
    FAILED:
      'Unable to connect to the door. Please try again or make sure your phone is close to the lock.',
    NO_ACCESS:
      'It looks like you don’t have permission to unlock this door. Please check with your admin or try a different door.',
  },
};

/* The modules of the locks tell what went wrong by a text only. */
const lockNotFoundErrors = [
  'Timeout has been reached',
  'Lock not found',
  'SaltoSpace unlock timeout',
];
const bluetoothErrors = [
  'Bluetooth is not initialized already',
  'RF Interface not hardware enabled',
  'Bluetooth is not activated or is not ready yet',
];

/** What a failed attempt to open a lock means. */
export function reasonOf(failure: unknown): 'no door' | 'Bluetooth' | 'other' {
  const text = textOf(failure);
  const holds = (phrase: string) => text.includes(phrase);
  if (lockNotFoundErrors.some(holds)) return 'no door';
  return bluetoothErrors.some(holds) ? 'Bluetooth' : 'other';
}
