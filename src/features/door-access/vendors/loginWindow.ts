import { useSyncExternalStore } from 'react';
import { onSessionEnd, type AppDispatch } from '@/core/store';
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

let current: Step | null = null;
const listeners = new Set<() => void>();

function set(step: Step | null) {
  current = step;
  listeners.forEach((listener) => listener());
}

/** The window was closed before the question was answered. */
export class GivenUp extends Error {}

const nothing = () => {};

export const loginWindow = {
  vendor: () => current?.vendor,

  /** The vendor takes the window over, and nobody else's choice can be pressed. */
  hold: (vendor: VendorKey, description?: string) =>
    set({ vendor, description, isBusy: true, answer: nothing, giveUp: nothing }),

  ask: (vendor: VendorKey, question: Question) =>
    new Promise<string[]>((resolve, reject) => {
      const answer = (values: string[]) => {
        set({ ...question, vendor, isBusy: true, answer: nothing, giveUp: nothing });
        resolve(values);
      };
      set({ ...question, vendor, isBusy: false, answer, giveUp: () => reject(new GivenUp()) });
    }),

  close() {
    const step = current;
    set(null);
    step?.giveUp();
  },
};
onSessionEnd(loginWindow.close);

export const useLoginStep = () =>
  useSyncExternalStore(
    (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    () => current,
    () => current,
  );

/** Closes the window. A question ends there; a login that needs no more answers goes on. */
export const closeLoginWindow = () => (dispatch: AppDispatch) => {
  dispatch(setMethod(null));
  loginWindow.close();
};
