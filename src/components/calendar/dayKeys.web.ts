import type { KeyboardEvent } from 'react';

const STEPS: Partial<Record<string, number>> = {
  ArrowLeft: -1,
  ArrowRight: 1,
  ArrowUp: -7,
  ArrowDown: 7,
};

/** For the grid of a month: the arrow keys lead from day to day. */
export const arrowKeys = {
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const step = STEPS[event.key];
    if (!step) return;
    event.preventDefault();
    const days = [...event.currentTarget.querySelectorAll<HTMLElement>('[role=button]')];
    days[days.findIndex((day) => day === event.target) + step]?.focus();
  },
};

/** The Tab key stops at a single day, not at thirty. */
export const tabStop = (isStop: boolean) => ({ tabIndex: isStop ? 0 : -1 }) as const;
