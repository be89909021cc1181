import { hideMessage } from '@/core/flashMessage';
import { createShared, onSessionEnd, type AppDispatch } from '@/core/store';
import { setMethod } from '../state/keylessAccess';
import type { VendorKey } from './registry';
import type { Question } from './vendor';

/** What the login window shows in place of the list of vendors. */
export type Step = Question & {
  vendor: VendorKey;
  /** The window waits for the vendor, not for the person. */
  isBusy: boolean;
  answer: (values: string[]) => void;
  giveUp: () => void;
};

const current = createShared<Step | null>(null);
export const useLoginStep = current.useValue;

/** The window was closed before the question was answered. */
export class GivenUp extends Error {}

const nothing = () => {};
const BUSY = { isBusy: true, answer: nothing, giveUp: nothing };

export const loginWindow = {
  vendor: () => current.get()?.vendor,

  /** The vendor takes the window over, and nobody else's choice can be pressed. */
  hold: (vendor: VendorKey, description?: string) => current.set({ ...BUSY, vendor, description }),

  ask: (vendor: VendorKey, question: Question) =>
    new Promise<string[]>((resolve, reject) => {
      const answer = (values: string[]) => {
        current.set({ ...BUSY, ...question, vendor });
        resolve(values);
      };
      const giveUp = () => reject(new GivenUp());
      current.set({ ...question, vendor, isBusy: false, answer, giveUp });
    }),

  close() {
    const step = current.get();
    current.set(null);
    step?.giveUp();
  },
};
onSessionEnd(loginWindow.close);

/** Somebody wants to sign in or out. An earlier message would lie over the window's cross. */
export const openLoginWindow = (method: 'login' | 'logout') => (dispatch: AppDispatch) => {
  hideMessage();
  dispatch(setMethod(method));
};

/** Closes the window. A question ends there; a login that needs no more answers goes on. */
export const closeLoginWindow = () => (dispatch: AppDispatch) => {
  dispatch(setMethod(null));
  loginWindow.close();
};
