import { useState } from 'react';
import { calendar, type CalendarEntry } from '@/platform/calendar';
import { addEventToCalendarWithPermissions } from './addEventToCalendar';
import { CalendarModal } from './CalendarModal';
import { CalendarPermissionModal } from './CalendarPermissionModal';

type Options = {
  getEntry: () => CalendarEntry;
  /** The phone says that the entry was saved. */
  onSaved?: () => void;
  /** Runs once when all is over: added or not, refused, or not wanted. */
  onEnd?: () => void;
};

/**
 * Something for the phone's own calendar:
 *
 *   const phoneCalendar = useAddToCalendar({ getEntry: () => ({ title, … }) });
 *   phoneCalendar.offer();  // asks first, as after a sign-up; where there is no calendar, nobody asks
 *   phoneCalendar.add();    // the person has asked for it
 *   {phoneCalendar.dialogs} // among what the screen draws
 */
export function useAddToCalendar({ getEntry, onSaved, onEnd }: Options) {
  const [step, setStep] = useState<'idle' | 'question' | 'adding' | 'refused'>('idle');
  const end = () => {
    setStep('idle');
    onEnd?.();
  };

  const open = async () => {
    let isRefused = false;
    const onPermissionDenied = () => {
      // Without a calendar there are no settings, either, where it could be allowed.
      if (!calendar.isAvailable()) return end();
      isRefused = true;
      setStep('refused');
    };
    await addEventToCalendarWithPermissions(getEntry(), calendar.addEntry, {
      onSuccess: onSaved,
      onPermissionDenied,
      onClose: () => !isRefused && end(),
    });
  };

  return {
    offer: () => (calendar.isAvailable() ? setStep('question') : end()),
    add() {
      if (step !== 'idle') return;
      setStep('adding');
      void open();
    },
    dialogs: (
      <>
        <CalendarModal
          isVisible={step === 'question'}
          onClose={end}
          addToCalendar={() => setStep('adding')}
          onClosed={() => step === 'adding' && void open()}
        />
        <CalendarPermissionModal isVisible={step === 'refused'} onClose={end} />
      </>
    ),
  };
}
