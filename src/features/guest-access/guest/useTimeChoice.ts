import { addHours } from 'date-fns/addHours';
import { endOfDay } from 'date-fns/endOfDay';
import { useState } from 'react';
import { serverNow } from '@/core/time/clock';
import { fromZone, toZone } from '@/core/time/zones';
import type { GuestValues } from '../data/guestValues';

type Times = Pick<GuestValues, 'startTime' | 'endTime'>;
type Choice = { field: keyof Times; initialDate?: Date; minimumDate?: Date };

/** The same time of day on another date. */
function onDateOf(date: Date, time: Date) {
  const moved = new Date(date);
  moved.setHours(time.getHours(), time.getMinutes(), 0, 0);
  return moved;
}

/** An end that can be taken as it is. A window that repeats ends on the same day. */
function anHourLater(start: Date, hasDates: boolean) {
  const later = addHours(start, 1);
  return hasDates || later < endOfDay(start) ? later : endOfDay(start);
}

/**
 * Asks for the start or the end of a window, by the building's clock. With a new start the end is chosen
 * anew.
 */
export function useTimeChoice(
  { mode, startTime, endTime }: Times & Pick<GuestValues, 'mode'>,
  zone: string,
  change: (times: Partial<Times>) => void,
) {
  const [isOpen, setIsOpen] = useState(false);
  const [choice, setChoice] = useState<Choice>({ field: 'startTime' });
  const hasDates = mode === 'custom';

  const choose = (field: keyof Times) => {
    if (field === 'endTime') {
      const start = toZone(startTime, zone);
      const end = toZone(endTime, zone);
      const known = hasDates ? end : onDateOf(start, end);
      const initialDate = known > start ? known : anHourLater(start, hasDates);
      setChoice({ field, initialDate, minimumDate: start });
    } else {
      const now = toZone(serverNow(), zone);
      const initialDate = startTime ? toZone(startTime, zone) : now;
      // A window that repeats can begin at any time of day, also at one that is over today.
      setChoice({ field, initialDate, minimumDate: hasDates ? now : undefined });
      if (hasDates && (!startTime || endTime < startTime)) change({ endTime: '' });
    }
    setIsOpen(true);
  };

  const confirm = (date: Date) => {
    setIsOpen(false);
    const time = fromZone(onDateOf(date, date), zone).toISOString();
    change(choice.field === 'startTime' ? { startTime: time, endTime: '' } : { endTime: time });
  };

  const { initialDate, minimumDate } = choice;
  const picker = {
    isVisible: isOpen,
    title: choice.field === 'startTime' ? 'Start time' : 'End time',
    mode: hasDates ? ('datetime' as const) : ('time' as const),
    initialDate,
    minimumDate,
    onConfirm: confirm,
    onCancel: () => setIsOpen(false),
  };
  return { choose, picker };
}
