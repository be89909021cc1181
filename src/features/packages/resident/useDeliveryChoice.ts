import { useState } from 'react';
import { selectBuildingIdFromSession, selectZone } from '@/core/building/state';
import { useRequest } from '@/core/requests/useRequest';
import { useAppSelector } from '@/core/store';
import { formatInZone } from '@/core/time/zones';
import { getPackagesDeliveryAvailability } from '../api';
import {
  findTimeRangeStartFromAvailable,
  getProperDeliveryHoursFormat,
  slotsToCome,
  startOfDay,
} from '../data/deliverySlots';
import type { PackageRecord, PackagesSettings } from '../records';

type Choice = { day: string; start: number | null; deliveryType: string };

const NOTHING: Choice = { day: '', start: null, deliveryType: '' };

/** What the resident had asked for, as far as it can still be had. */
function choiceOf(wanted: PackageRecord | null, settings: PackagesSettings, zone: string): Choice {
  const { deliveryDate, deliveryHours, deliveryType } = wanted ?? {};
  if (!deliveryDate) return { ...NOTHING, deliveryType: deliveryType ?? '' };
  const day = formatInZone(deliveryDate, 'yyyy-MM-dd', 'UTC');
  const slots = slotsToCome(settings, day, zone);
  const start = findTimeRangeStartFromAvailable(slots, deliveryHours ?? -1);
  return { day, start, deliveryType: deliveryType ?? '' };
}

/** The day, the time range and the kind of a delivery. `rescheduled` is the one to start from. */
export function useDeliveryChoice(settings: PackagesSettings, rescheduled: PackageRecord | null) {
  const zone = useAppSelector(selectZone);
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const [before] = useState(() => choiceOf(rescheduled, settings, zone));
  const [choice, setChoice] = useState(before);
  const { day, start, deliveryType } = choice;

  const deliveryDate = day && startOfDay(day, zone);
  // The answer of another day would mark the wrong hours.
  const { data, error, reload } = useRequest(
    () => getPackagesDeliveryAvailability(Number(buildingId), Number(deliveryDate)),
    buildingId && deliveryDate ? deliveryDate : null,
  );

  const isFull = (wanted: number) =>
    Boolean(data?.data.some((slot) => slot.deliveryHours === wanted && slot.isFullyBooked));
  const options = (day ? slotsToCome(settings, day, zone) : []).map((slot) => ({
    ...slot,
    value: String(slot.start),
    label: getProperDeliveryHoursFormat(slot.start, slot.end, settings.deliverySlotLength),
    additionalLabel: isFull(slot.start) ? 'Fully Booked' : '',
    disabled: isFull(slot.start),
  }));

  const isChanged =
    !rescheduled ||
    day !== before.day ||
    start !== rescheduled.deliveryHours ||
    deliveryType !== before.deliveryType;

  return {
    ...choice,
    options,
    availabilityError: error,
    reloadAvailability: reload,
    isComplete: Boolean(day && start !== null && deliveryType && isChanged),
    change: (changes: Partial<Choice>) => setChoice((known) => ({ ...known, ...changes })),
    /** For the server; null when the time has begun meanwhile. */
    toRequest() {
      const slot = slotsToCome(settings, day, zone).find((one) => one.start === start);
      if (!slot) return null;
      return {
        deliveryDate: startOfDay(day, zone),
        deliveryHours: slot.start,
        deliveryHoursEnd: slot.end,
        deliveryType,
      };
    },
  };
}
