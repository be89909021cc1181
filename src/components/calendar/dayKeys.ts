/** Phones lead from day to day by themselves. */
export const arrowKeys = {};
export const tabStop = (_isStop: boolean) => ({});
