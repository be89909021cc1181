import type { EventRecord } from '../records';
import { isOver } from './eventTimes';

/** Why a resident can't sign up for an event now; empty when they can. */
export function getSignUpProblem(event: EventRecord, now: number) {
  if (event.canceled) return 'This event was canceled';
  if (event.going) return 'You are already going';
  // The calendar still shows what was on earlier today: nobody should pay for that.
  if (isOver(event, now)) return 'This event is over';
  return event.capacity - event.taken === 0 ? 'There are no free seats at this event' : '';
}
