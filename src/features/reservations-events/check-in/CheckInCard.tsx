import { CheckCircleIcon } from 'phosphor-react-native/src/icons/CheckCircle';
import { CircleIcon } from 'phosphor-react-native/src/icons/Circle';
import { TrashIcon } from 'phosphor-react-native/src/icons/Trash';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_300, COLOR_GREEN_500, COLOR_RED_500, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import type { CheckInPerson } from './parties';
import { PersonPicture } from './PersonPicture';

type Props = {
  person: CheckInPerson;
  isSelected: boolean;
  onPress: () => void;
  onDelete: () => void;
};

/** Somebody to tick off, or to take off the list. */
export function CheckInCard({ person, isSelected, onPress, onDelete }: Props) {
  const { id, name, isGuest, isCheckedIn } = person;
  const isMarked = isSelected || isCheckedIn;
  // Without a number of their own nobody can be told from somebody else's guest.
  const isFixed = isCheckedIn || !id;
  return (
    <View style={[styles.row, isGuest && styles.guest, isCheckedIn && styles.present]}>
      <Touchable
        testID={`checkInCard-${id}`}
        accessibilityRole="checkbox"
        accessibilityLabel={name}
        aria-checked={isMarked}
        aria-disabled={isFixed}
        disabled={isFixed}
        onPress={onPress}
        style={styles.person}
      >
        {isMarked ? (
          <CheckCircleIcon testID="checkInMark" size={24} weight="fill" color={COLOR_GREEN_500} />
        ) : (
          <CircleIcon testID="emptyMark" size={24} color={COLOR_BLACK_300} />
        )}
        <PersonPicture person={person} />
        <Text size="large" style={styles.name}>
          {name}
        </Text>
      </Touchable>
      {isSelected && !isCheckedIn && (
        <Touchable accessibilityLabel={`Delete ${name}`} onPress={onDelete} style={styles.delete}>
          <TrashIcon testID="smallTrashIcon" size={20} color={COLOR_RED_500} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: SPACE.large },
  guest: { paddingLeft: 48 },
  present: { opacity: 0.3 },
  person: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.medium,
    minHeight: 52,
  },
  name: { flex: 1 },
  delete: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
