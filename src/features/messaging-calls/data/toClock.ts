const twoDigits = (count: number) => String(Math.floor(count)).padStart(2, '0');

/** Minutes and seconds: 65 becomes "01:05", 6000 becomes "100:00". */
export const toClock = (seconds: number) => `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`;
