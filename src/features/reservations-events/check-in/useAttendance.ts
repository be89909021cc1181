import { useNavigation } from '@react-navigation/native';
import { showMessage } from '@/core/flashMessage';
import { leave } from '@/core/navigation';
import { endsWithin } from '@/core/requests/endsWithin';
import { unlessDone } from '@/core/requests/failures';
import { LOOK_LIMIT } from '@/core/requests/patience';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { checkIn } from '../api/events';
import { askForEvent } from '../data/loadEvent';
import { setCheckIn } from '../state/events';
import { hasComeMeanwhile, peopleOf, type CheckInPerson } from './parties';

/** Checks in whom a trainer has ticked, all at once. */
export function useAttendance(id: number, selected: CheckInPerson[]) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();

  /** Who is on the list by the word of the server. */
  const askWhoIsThere = async () => {
    const now = await endsWithin(LOOK_LIMIT, dispatch(askForEvent(id)));
    return now ? peopleOf(now) : [];
  };

  const confirm = async () => {
    // Nobody waits outside because a look has failed.
    const there = (await askWhoIsThere().catch(() => [])).filter(({ isCheckedIn }) => isCheckedIn);
    const come = selected.filter(({ key }) => there.some((one) => one.key === key));
    const others = selected.filter((person) => !come.includes(person));
    const news = come.map(hasComeMeanwhile);
    if (others.length === 0) throw new Error(news.join(' '));
    const idsOf = (isGuest: boolean) =>
      others.filter((one) => one.isGuest === isGuest).map((one) => one.id);
    const [clients, guests] = [idsOf(false), idsOf(true)];
    await checkIn(clients, guests, id).catch(
      unlessDone(async () => {
        const people = await askWhoIsThere();
        return others.every(({ key }) => people.find((one) => one.key === key)?.isCheckedIn);
      }),
    );
    dispatch(setCheckIn(clients, guests, id));
    leave(navigation);
    showMessage({ type: 'success', message: [NOTIFICATIONS.CHECK_IN, ...news].join('. ') });
  };
  const confirmation = useSubmit(confirm, { about: `event ${id}: attendance` });

  return { confirmation, askWhoIsThere };
}
