import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PhotoSheet } from '@/components/dialogs/PhotoSheet';
import { AddPhotoTile } from '@/components/forms/AddPhotoTile';
import { RemovablePhoto } from '@/components/forms/RemovablePhoto';
import { Text } from '@/components/Text';
import {
  COLOR_GREY_300,
  COLOR_GREY_500,
  ERROR_COLOR,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { useAwaitedPhotos } from '@/core/forms/awaitedPhotos';
import { getChecklistsImageLink, getInspectionsImageLink } from '@/core/links/fileLinks';
import type { ItemChange } from '../data/changes';
import type { RoomsRecord } from './record';
import { MAX_PHOTOS, PHOTO_SIZE } from './rooms';

/** How an item can be changed; see `useRoomChanges`. */
export type ChangeItem = (how: (now: ItemChange) => Partial<ItemChange>) => void;
export type ItemState = Pick<ItemChange, 'item' | 'photos' | 'unsent'>;

export const countPhotos = ({ item, photos }: ItemState) =>
  (item.images?.length ?? 0) + photos.length;

const LINKS = { checklist: getChecklistsImageLink, inspection: getInspectionsImageLink };

type Props = ItemState & {
  kind: RoomsRecord['kind'];
  change: ChangeItem;
  /** While photos are sent, they stay as they are. */
  isBusy: boolean;
  /** Of one photo. */
  size: number;
  /** A place for each photo that is still possible. */
  hasPlaces?: boolean;
  /** Adds photos, in the places' stead: before the photos, or after them. */
  renderAdd?: (add: () => void, isFull: boolean) => ReactNode;
  isAddFirst?: boolean;
  children?: ReactNode;
};

/** The photos of an item: those that are stored, then new ones. */
export function ItemPhotos({
  kind,
  item,
  photos,
  unsent,
  change,
  isBusy,
  size,
  hasPlaces = false,
  renderAdd,
  isAddFirst = false,
  children,
}: Props) {
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const square = { width: size, height: size };
  const stored = item.images ?? [];
  const count = countPhotos({ item, photos });
  const awaited = useAwaitedPhotos(item.id);
  const free = MAX_PHOTOS - count - awaited.length;
  const isFull = free <= 0;
  const places = hasPlaces ? Math.max(0, free) : 0;
  const openSheet = () => setIsSheetOpen(true);
  const add = renderAdd?.(openSheet, isFull);

  return (
    <View pointerEvents={isBusy ? 'none' : 'auto'} style={styles.row}>
      {isAddFirst && add}
      {stored.map((name, index) => (
        <RemovablePhoto
          key={name}
          uri={LINKS[kind](name)}
          label={`Photo ${index + 1}`}
          style={[styles.photo, square]}
          onRemove={() =>
            change((now) => ({
              item: { ...now.item, images: now.item.images?.filter((image) => image !== name) },
            }))
          }
        />
      ))}
      {photos.map((photo, index) => (
        <RemovablePhoto
          key={photo.name}
          uri={photo.uri}
          label={`Photo ${stored.length + index + 1}`}
          style={[styles.photo, square]}
          onRemove={() => change((now) => ({ photos: now.photos.filter((one) => one !== photo) }))}
        />
      ))}
      {awaited.map((giveUp, index) => (
        <RemovablePhoto key={index} style={[styles.photo, square]} onRemove={giveUp} />
      ))}
      {Array.from({ length: places }, (_, index) =>
        renderAdd ? (
          <View key={index} style={[styles.place, square]}>
            <PlusIcon size={16} color={COLOR_GREY_500} />
          </View>
        ) : (
          <AddPhotoTile key={index} onPress={openSheet} style={[styles.place, square]}>
            <PlusIcon size={32} color={COLOR_GREY_500} />
          </AddPhotoTile>
        ),
      )}
      {!isAddFirst && add}
      {children}
      {unsent && photos.length > 0 && !isBusy && (
        <Text accessibilityRole="alert" style={styles.failure}>
          {unsent.before
            ? 'No answer yet. What is missing is sent again with the room.'
            : 'Not saved yet. They are sent again with the room.'}
        </Text>
      )}
      <PhotoSheet
        isVisible={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
        size={PHOTO_SIZE}
        of={item.id}
        onPhoto={(photo) =>
          change((now) => (countPhotos(now) < MAX_PHOTOS ? { photos: [...now.photos, photo] } : {}))
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: SPACE.small },
  failure: { width: '100%', color: ERROR_COLOR },
  photo: { borderRadius: RADIUS.small },
  place: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: COLOR_GREY_300,
    borderRadius: RADIUS.small,
  },
});
