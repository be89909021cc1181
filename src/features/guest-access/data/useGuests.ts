import { useStoredList } from '@/core/requests/useStoredList';
import { fetchGuests, selectGuests } from '../state/guests';

/** The resident's guests, for each screen that lists them. They come all at once. */
export const useGuests = () => useStoredList(selectGuests, fetchGuests, ['guests']);
