const HOUR = 60;
const DAY = 24 * HOUR;

/** 750 becomes "12:30PM". Midnight is "12:00am", at the start of a day and at its end. */
export function dayMinutesToHoursMinutes(minutes: number): string {
  const minuteOfDay = minutes % DAY;
  if (minuteOfDay === 0) return '12:00am';
  const hour = Math.floor(minuteOfDay / HOUR);
  const minute = String(minuteOfDay % HOUR).padStart(2, '0');
  return `${hour > 12 ? hour - 12 : hour}:${minute}${hour > 11 ? 'PM' : 'AM'}`;
}

/** Read from the clock, so that it is right on the days when the clock changes, too. */
export const getMinutesofDayFromDate = (date: Date) => date.getHours() * HOUR + date.getMinutes();

export const isDisabledAmongRange = (start: number, end: number, disabledSlots?: number[] | null) =>
  !!disabledSlots?.some((slot) => slot >= start && slot <= end);

type TimeRange = { startTime?: number | null; endTime?: number | null };

/** The next selection after a tap: longer where nothing disabled is in between, else a new one. */
export function selectTimeRange({
  selectedTime,
  timeSlot,
  disabledSlots,
}: {
  selectedTime?: TimeRange | null;
  timeSlot: number;
  disabledSlots?: number[] | null;
}): { startTime: number; endTime?: number } {
  const { startTime, endTime } = selectedTime ?? {};
  const isFree = (start: number, end: number) => !isDisabledAmongRange(start, end, disabledSlots);

  if (startTime != null && timeSlot > (endTime || startTime) && isFree(startTime, timeSlot)) {
    return { startTime, endTime: timeSlot };
  }
  if (startTime != null && endTime && timeSlot < startTime && isFree(timeSlot, endTime)) {
    return { startTime: timeSlot, endTime };
  }
  return { startTime: timeSlot };
}
