import { useEffect } from 'react';

export type TellBusy = (isBusy: boolean) => void;

/** Lets the sheet know that its step is sending something: for a while nothing closes it. */
export function useTellBusy(isBusy: boolean, tell?: TellBusy) {
  useEffect(() => {
    tell?.(isBusy);
    return () => tell?.(false);
  }, [isBusy, tell]);
}
