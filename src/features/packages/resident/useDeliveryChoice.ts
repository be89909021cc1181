import { useState } from 'react';
import { selectBuildingIdFromSession, useZone } from '@/core/building/state';
import { useRequest } from '@/core/requests/useRequest';
import { useAppSelector } from '@/core/store';
import { serverNow, useNow } from '@/core/time/clock';
import { formatInZone } from '@/core/time/zones';
import { getPackagesDeliveryAvailability } from '../api';
import {
  findTimeRangeStartFromAvailable,
  getProperDeliveryHoursFormat,
  slotsToCome,
  startOfDay,
} from '../data/deliverySlots';
import type { PackageRecord } from '../records';
import { usePackagesSettings } from '../usePackagesSettings';

type Choice = { day: string; start: number | null; deliveryType: string };

/** The day, the time range and the kind of a delivery. `rescheduled` is the one to start from. */
export function useDeliveryChoice(rescheduled: PackageRecord | undefined) {
  const { settings } = usePackagesSettings();
  const zone = useZone();
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const now = useNow();
  const slotsAt = (day: string, time = now) => slotsToCome(settings, day, zone, time);

  const { deliveryDate, deliveryHours } = rescheduled ?? {};
  const dayBefore = deliveryDate ? formatInZone(deliveryDate, 'yyyy-MM-dd', 'UTC') : '';
  const slotsBefore = slotsAt(dayBefore);
  const before: Choice = {
    // A day that is over is chosen anew.
    day: slotsBefore.length > 0 ? dayBefore : '',
    start: findTimeRangeStartFromAvailable(slotsBefore, deliveryHours ?? -1),
    deliveryType: rescheduled?.deliveryType ?? '',
  };
  const [changes, setChanges] = useState<Partial<Choice>>({});
  const { day, start, deliveryType } = { ...before, ...changes };

  const firstMoment = day && startOfDay(day, zone);
  // The answer of another day would mark the wrong hours.
  const { data, error, reload } = useRequest(
    () => getPackagesDeliveryAvailability(Number(buildingId), Number(firstMoment)),
    buildingId && firstMoment ? firstMoment : null,
  );
  const options = slotsAt(day).map((slot) => {
    const isFull = Boolean(
      data?.data.some((one) => one.deliveryHours === slot.start && one.isFullyBooked),
    );
    return {
      ...slot,
      value: String(slot.start),
      label: getProperDeliveryHoursFormat(slot.start, slot.end, settings?.deliverySlotLength),
      additionalLabel: isFull ? 'Fully Booked' : '',
      disabled: isFull,
    };
  });
  /** In a full range the delivery that is there already keeps its place. */
  const isOwn = day === before.day && start === before.start;
  const chosen = options.find((one) => one.start === start && (isOwn || !one.disabled));

  const isChanged =
    !rescheduled ||
    day !== dayBefore ||
    start !== deliveryHours ||
    deliveryType !== before.deliveryType;

  return {
    settings,
    day,
    deliveryType,
    options,
    /** The time range, as long as it can be had. */
    chosen,
    availabilityError: error,
    reloadAvailability: reload,
    isComplete: Boolean(chosen && deliveryType && isChanged),
    change: (more: Partial<Choice>) => setChanges((known) => ({ ...known, ...more })),
    /** For the server; null when the time has begun meanwhile. */
    toRequest() {
      const slot = slotsAt(day, serverNow()).find((one) => one.start === chosen?.start);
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
