import { failuresOf } from '@/core/forms/schema';
import { guestFormBody, guestValidation, valuesOf } from './guestValues';

test('a number from abroad that is stored is no mistake, and goes back as it came', () => {
  const guest = valuesOf({ phone: 442079460958 });
  expect(failuresOf({ phone: guestValidation.phone }, guest)).toEqual([]);
  expect(guestFormBody(guest).phone).toBe(442079460958);
});
