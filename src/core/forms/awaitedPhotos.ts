import { NavigationRouteContext } from '@react-navigation/native';
import { createContext, use, useEffect, useRef } from 'react';
import { createShared, onSessionEnd } from '@/core/store';

/** After this time, in milliseconds, a form can be sent without it. It is still welcome. */
const PATIENCE = 60_000;

type Place = string | number;
type Awaited = { form: string; of: Place; isLate?: boolean };

/** Photos that were chosen and haven't come yet: an iPhone fetches some from iCloud. */
const awaited = createShared<readonly Awaited[]>([]);
onSessionEnd(() => awaited.set([]));

const giveUp = (one: Awaited) => awaited.set(awaited.get().filter((other) => other !== one));

/** The name of the dialog around: it may hold a form of its own. */
export const DialogContext = createContext('');

const useFormKey = () => `${use(NavigationRouteContext)?.key} ${use(DialogContext)}`;

/** Whether what is sent now would go without a photo. */
export function useAwaitsPhotos() {
  const form = useFormKey();
  return awaited.usePart((all) => all.some((one) => one.form === form && !one.isLate));
}

/** The photos on their way to one place of a form, each with what gives it up. */
export function useAwaitedPhotos(of: Place = '') {
  const form = useFormKey();
  return awaited
    .useValue()
    .filter((one) => one.form === form && one.of === of)
    .map((one) => () => giveUp(one));
}

/**
 * For whatever gets photos: until they are there, their place shows a spinner (`AddPhotoTile`), and the
 * button that sends the form waits. What is typed meanwhile stays.
 *
 *   const awaitPhoto = useAwaiting(add);
 *   awaitPhoto((onPhoto) => launchCamera(600, 600, onPhoto));
 */
export function useAwaiting<Photos>(onPhotos: (photos: Photos) => void, of: Place = '') {
  const form = useFormKey();
  const newest = useRef(onPhotos);
  useEffect(() => {
    newest.current = onPhotos;
  });

  return async (launch: (onPhotos: (photos: Photos) => void) => Promise<void>) => {
    const one: Awaited = { form, of };
    awaited.set([...awaited.get(), one]);
    const timer = setTimeout(() => {
      one.isLate = true;
      awaited.set([...awaited.get()]);
    }, PATIENCE);
    try {
      await launch((photos) => {
        if (!awaited.get().includes(one)) return;
        giveUp(one);
        newest.current(photos);
      });
    } finally {
      clearTimeout(timer);
      giveUp(one);
    }
  };
}
