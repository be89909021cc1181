import { format } from 'date-fns/format';
import { useState } from 'react';
import { DateSelectionModal } from '@/components/dialogs/DateSelectionModal';
import { useZone } from '@/core/building/state';
import { useNow } from '@/core/time/clock';
import { formatInZone } from '@/core/time/zones';
import type { CheckinsFilters } from '../data/checkinsFilters';
import { TimePicker } from './TimePicker';

type Props = {
  /** The filter that is being chosen, if any. */
  activeKey?: keyof CheckinsFilters;
  filters: Required<CheckinsFilters>;
  onClose: () => void;
  onConfirm: (key: keyof CheckinsFilters, value: string) => void;
};

/** A day of the calendar as the picker takes and gives it: midnight by the phone's clock. */
const dateOf = (day: string) => new Date(`${day}T00:00`);

/** Asks for a day or a time of the history. */
export function FilterBottomSheet({ activeKey, filters, onClose, onConfirm }: Props) {
  const today = formatInZone(useNow(), 'yyyy-MM-dd', useZone());
  // The sheet keeps its content while it leaves.
  const [key, setKey] = useState(activeKey);
  if (activeKey && activeKey !== key) setKey(activeKey);
  if (!key) return null;

  if (key === 'startTime' || key === 'endTime') {
    return (
      <TimePicker
        isVisible={activeKey !== undefined}
        initialTime={filters[key]}
        onConfirm={(time) => onConfirm(key, time)}
        onCancel={onClose}
      />
    );
  }
  const { startDate, endDate } = filters;
  const latest = key === 'startDate' && endDate < today ? endDate : today;
  return (
    <DateSelectionModal
      isVisible={activeKey !== undefined}
      mode="date"
      initialDate={dateOf(filters[key])}
      minimumDate={key === 'endDate' ? dateOf(startDate) : undefined}
      maximumDate={dateOf(latest)}
      onConfirm={(date) => onConfirm(key, format(date, 'yyyy-MM-dd'))}
      onCancel={onClose}
    />
  );
}
