import { CaretDownIcon } from 'phosphor-react-native/src/icons/CaretDown';
import { CheckIcon } from 'phosphor-react-native/src/icons/Check';
import { XCircleIcon } from 'phosphor-react-native/src/icons/XCircle';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SwipeRow } from '@/components/lists/SwipeRow';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_600,
  COLOR_GREEN_500,
  COLOR_GREY_300,
  COLOR_RED_500,
  ROW_LINE,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { nameOf } from '@/core/utils/text';
import type { Attendee, AttendeeGuest } from '../api/events';
import { PersonLine } from './PersonLine';
import { useArrival, type DoorPerson } from './useAttendeeActions';

type Props = {
  item: Attendee;
  cost: number;
  /** Whether guests have a name. Those who are only counted come and go with their resident. */
  collectGuestsInfo: boolean;
  /** Who has come since the list was loaded. */
  arrived: string[];
  eventId: number;
  onArrived: (key: string) => void;
  onRemove: (person: DoorPerson) => void;
};

/** A resident at the door, to be pulled to either side, and the guests under them. */
export function ResidentItemWithGuests({ item, cost, collectGuestsInfo, arrived, ...rest }: Props) {
  const { id, user, isRemoved } = item;
  const participation = item.participation || arrived.includes(`resident-${id}`);
  const guests = item.guests ?? [];
  const [isOpen, setIsOpen] = useState(false);
  const name = nameOf(user) || '-';

  return (
    <View style={styles.item}>
      <DoorRow
        {...rest}
        person={{ key: `resident-${id}`, id, isGuest: false, name, hasGuests: guests.length > 0 }}
        isThere={Boolean(participation && !isRemoved)}
        isLocked={Boolean(participation || isRemoved)}
      >
        <View style={styles.resident}>
          <PersonLine
            name={name}
            avatar={user?.avatar}
            cost={cost}
            isCheckedIn={participation}
            isRemoved={isRemoved}
          />
          {guests.length > 0 && (
            <Touchable
              accessibilityLabel={`Guests of ${name}`}
              aria-expanded={isOpen}
              onPress={() => setIsOpen(!isOpen)}
              style={[styles.caret, isOpen && styles.turned]}
            >
              <CaretDownIcon size={20} color={COLOR_BLACK_600} />
            </Touchable>
          )}
        </View>
      </DoorRow>
      {isOpen &&
        guests.map((guest, index) => {
          const key = `guest-${guest.id}`;
          const shown = shownGuest(guest, index, participation);
          shown.isCheckedIn ||= arrived.includes(key);
          const isFixed = !collectGuestsInfo || !guest.id || shown.isCheckedIn || guest.isRemoved;
          return (
            <DoorRow
              {...rest}
              key={index}
              person={{
                key,
                id: Number(guest.id),
                isGuest: true,
                name: shown.name,
              }}
              isThere={Boolean(shown.isCheckedIn && !guest.isRemoved)}
              isLocked={Boolean(isFixed)}
            >
              <PersonLine
                {...shown}
                isGuest
                phone={guest.phone}
                cost={cost}
                isRemoved={guest.isRemoved}
              />
            </DoorRow>
          );
        })}
    </View>
  );
}

/** A guest who was only counted has a number for a name, and is there when the resident is. */
function shownGuest(guest: AttendeeGuest, index: number, isResidentIn?: boolean) {
  const { firstName, lastName, email, phone, participation } = guest;
  const isNamed = Boolean(firstName || lastName || email || phone);
  return {
    name: isNamed ? nameOf(guest) || '-' : `Guest ${index + 1}`,
    isCheckedIn: isNamed ? participation : isResidentIn,
  };
}

type RowProps = Pick<Props, 'eventId' | 'onArrived' | 'onRemove'> & {
  person: DoorPerson;
  /** Whoever has come stands on grey. */
  isThere: boolean;
  isLocked: boolean;
  children: ReactNode;
};

function DoorRow({ eventId, person, isThere, isLocked, onArrived, onRemove, children }: RowProps) {
  const { checkIn, isBusy, problem } = useArrival(eventId, person, onArrived);
  return (
    <SwipeRow
      ground={isThere ? COLOR_GREY_300 : undefined}
      isLocked={isLocked}
      isBusy={isBusy}
      left={{
        label: 'Remove',
        icon: <XCircleIcon size={20} color={COLOR_BASE_WHITE} />,
        color: COLOR_RED_500,
        onPress: () => onRemove(person),
      }}
      right={{
        label: 'Check in',
        icon: <CheckIcon size={20} color={COLOR_BASE_WHITE} />,
        color: COLOR_GREEN_500,
        onPress: () => void checkIn(),
      }}
    >
      {children}
      {problem !== '' && (
        <Text size="caption" style={styles.problem}>
          {problem}
        </Text>
      )}
    </SwipeRow>
  );
}

const styles = StyleSheet.create({
  item: ROW_LINE,
  resident: { flexDirection: 'row', alignItems: 'center' },
  caret: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  problem: { paddingHorizontal: SPACE.medium, paddingBottom: SPACE.small, color: COLOR_RED_500 },
  turned: { transform: [{ rotate: '180deg' }] },
});
