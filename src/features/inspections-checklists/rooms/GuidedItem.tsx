import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_PRIMARY, RADIUS, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { countPhotos, ItemPhotos, type ChangeItem, type ItemState } from './ItemPhotos';
import { ItemQuestions } from './ItemQuestions';
import { ItemRating } from './ItemRating';
import { NoteField } from './NoteField';
import type { RoomsRecord } from './record';

type Props = ItemState & { kind: RoomsRecord['kind']; change: ChangeItem; isBusy: boolean };

/** Whether the item has what it needs. A photo stands for the rating, too. */
export function isAnswered({ item, photos }: ItemState) {
  if (item.requirePhoto) return countPhotos({ item, photos }) > 0;
  return !item.requireRating || Boolean(item.rating);
}

/** One item of the guided walk: what it is about, and all that is to be said about it. */
export function GuidedItem({ kind, item, photos, unsent, change, isBusy }: Props) {
  const { width } = useWindowDimensions();
  const isChecklist = kind === 'checklist';

  return (
    <>
      <View style={styles.part}>
        <Text size="large">
          <Text style={styles.bold}>Description: </Text>
          {item.name}
        </Text>
        <Text>{item.description || '-'}</Text>
      </View>
      <View style={styles.part}>
        <Text size="large">
          <Text style={styles.bold}>Add photos: </Text>
          {item.name}
        </Text>
        <ItemPhotos
          {...{ kind, item, photos, unsent, change, isBusy }}
          hasPlaces
          size={width / 3 - (isChecklist ? 40 : 25)}
          renderAdd={
            isChecklist
              ? (add, isFull) => (
                  <Touchable
                    accessibilityLabel="Add photo"
                    disabled={isFull}
                    hitSlop={SPACE.tiny}
                    onPress={add}
                    style={[styles.add, isFull && styles.full]}
                  >
                    <PlusIcon size={20} color={COLOR_BASE_WHITE} />
                  </Touchable>
                )
              : undefined
          }
        />
      </View>
      <ItemRating kind={kind} item={item} change={change} />
      <ItemQuestions kind={kind} item={item} change={change} />
      {isChecklist && <NoteField item={item} change={change} placeholder="Write a note..." />}
    </>
  );
}

const styles = StyleSheet.create({
  part: { gap: SPACE.small },
  bold: { fontWeight: 'bold' },
  add: {
    width: 40,
    height: 40,
    borderRadius: RADIUS.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR_PRIMARY,
  },
  full: { opacity: 0.3 },
});
