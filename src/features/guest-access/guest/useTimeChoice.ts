import { useState } from 'react';
import type { GuestValues } from '../data/guestValues';

type Times = Pick<GuestValues, 'startTime' | 'endTime'>;
type Choice = { field: keyof Times; initialDate?: Date; minimumDate?: Date };

/** The same time of day on another date. */
function onDateOf(date: Date, time: Date) {
  const moved = new Date(date);
  moved.setHours(time.getHours(), time.getMinutes(), 0, 0);
  return moved;
}

/** Asks for the start or the end of a window. With a new start the end is chosen anew. */
export function useTimeChoice(
  { mode, startTime, endTime }: Times & Pick<GuestValues, 'mode'>,
  change: (times: Partial<Times>) => void,
) {
  const [isOpen, setIsOpen] = useState(false);
  const [choice, setChoice] = useState<Choice>({ field: 'startTime' });
  const hasDates = mode === 'custom';

  const choose = (field: keyof Times) => {
    const now = new Date();
    const known = field === 'startTime' ? startTime : endTime;
    const initialDate = known ? new Date(known) : now;
    const start = new Date(startTime);
    if (field === 'endTime') {
      const sameDay = hasDates ? initialDate : onDateOf(start, initialDate);
      setChoice({ field, initialDate: sameDay, minimumDate: start });
    } else {
      // A window that repeats can begin at any time of day, also at one that is over today.
      setChoice({ field, initialDate, minimumDate: hasDates ? now : undefined });
      if (hasDates && (!startTime || endTime < startTime)) change({ endTime: '' });
    }
    setIsOpen(true);
  };

  const confirm = (date: Date) => {
    setIsOpen(false);
    const time = onDateOf(date, date).toISOString();
    change(choice.field === 'startTime' ? { startTime: time, endTime: '' } : { endTime: time });
  };

  const { initialDate, minimumDate } = choice;
  const picker = {
    isVisible: isOpen,
    mode: hasDates ? ('datetime' as const) : ('time' as const),
    initialDate,
    minimumDate,
    onConfirm: confirm,
    onCancel: () => setIsOpen(false),
  };
  return { choose, picker };
}
