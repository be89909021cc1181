import { useState } from 'react';
import { selectPopulatedBuilding, selectUserData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import type { EventGuestEntry, EventSignUpRequest } from '../../api/events';
import { dollars } from '../../data/amenityPrices';
import type { EventRecord } from '../../records';
import { useGuestList } from './guestLists';

/** Whom a resident brings to an event. It stays while the event is open, whatever closes in between. */
export function useParty(event: EventRecord) {
  const { cost, freeSpots, guestCount = 0, guestsAmount, collectGuestsInfo } = event;
  const isHoa = useAppSelector(selectPopulatedBuilding)?.isHoa;
  const household = useAppSelector(selectUserData)?.householdMembers ?? [];
  // Nobody pays a second seat for somebody who has signed up already.
  const isFree = ({ id }: { id: number }) => !event.clients.some((client) => client.id === id);
  const householdMembers = isHoa && event.householdMembersAllowed ? household.filter(isFree) : [];
  const [guests, setGuests] = useGuestList(event.id);
  const [count, setCount] = useState(0);
  const [chosenIds, setHouseholdMemberIds] = useState<number[]>([]);
  const householdMemberIds = chosenIds.filter((id) =>
    householdMembers.some((one) => one.id === id),
  );

  /** Where their details are collected, whoever is listed comes. */
  const accompanying = collectGuestsInfo ? guests.length : count;
  const people = 1 + accompanying + householdMemberIds.length;
  const isWithinLimit = (number: number) => !guestsAmount || number < guestsAmount;

  const request: EventSignUpRequest = {
    guests: collectGuestsInfo ? JSON.stringify(guests) : count,
    householdMembers: householdMemberIds,
  };
  return {
    request,
    people,
    price: cost > 0 ? dollars(cost * people) : null,

    guests,
    canAddGuests:
      Boolean(event.guestsAllowed) && isWithinLimit(guests.length) && freeSpots > guests.length + 1,
    addGuest: (guest: EventGuestEntry) => setGuests([...guests, guest]),
    removeGuest: (index: number) => setGuests(guests.filter((_, place) => place !== index)),
    removeGuests: () => setGuests([]),

    count,
    canCountUp: count + 1 < freeSpots - guestCount && isWithinLimit(count),
    setCount,

    householdMembers,
    householdMemberIds,
    setHouseholdMemberIds,
  };
}

export type Party = ReturnType<typeof useParty>;
