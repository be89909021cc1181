import { Platform } from 'react-native';
import { nextStep } from '@/core/navigation';
import { createShared } from '@/core/store/createShared';

const isOpen = createShared(false);

/** Whether dialogs have to wait, out of sight, for the phone's own camera or photos. */
export const useHasPhoneWindow = isOpen.useValue;
export const endPhoneWindow = () => isOpen.set(false);

/** An iPhone opens its camera and its photos below the app's dialogs, where nobody would see them. */
export async function inPhoneWindow<Result>(open: () => Promise<Result>) {
  if (Platform.OS !== 'ios') return open();
  isOpen.set(true);
  try {
    await nextStep();
    return await open();
  } finally {
    endPhoneWindow();
  }
}
