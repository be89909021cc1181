import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import { XIcon } from 'phosphor-react-native/src/icons/X';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AddPhotoTile } from '@/components/forms/AddPhotoTile';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_BLACK,
  COLOR_BASE_WHITE,
  COLOR_BLACK_400,
  COLOR_GREY_300,
  COLOR_RED_500,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { UriImage } from '@/components/UriImage';
import { formatInZone } from '@/core/time/zones';
import { MOST_PHOTOS, type ConditionPhoto } from './useTicketPhotos';

const COLUMNS = 3;
const GAP = SPACE.small;

type Props = {
  photos: ConditionPhoto[];
  timezone: string;
  isBusy: boolean;
  onAdd: () => void;
  onOpen: (photo: ConditionPhoto) => void;
  onRemove: (photo: ConditionPhoto) => void;
};

/** A place for each photo of a ticket. */
export function PhotoGrid({ photos, timezone, isBusy, onAdd, onOpen, onRemove }: Props) {
  const room = useWindowDimensions().width - 2 * SPACE.large - (COLUMNS - 1) * GAP;
  const tile = [styles.tile, { width: Math.floor(room / COLUMNS) }];
  const free = Math.max(0, MOST_PHOTOS - photos.length);

  return (
    <View pointerEvents={isBusy ? 'none' : 'auto'} style={styles.grid}>
      {photos.map((photo, index) => (
        <View key={photo.uri} style={tile}>
          <Touchable
            accessibilityLabel={`Photo ${index + 1}`}
            onPress={() => onOpen(photo)}
            style={styles.picture}
          >
            <UriImage uri={photo.uri} resizeMode="cover" style={styles.picture} />
          </Touchable>
          {photo.stored?.createdAt && (
            <Text pointerEvents="none" style={styles.date}>
              {formatInZone(photo.stored.createdAt, 'hh:mma MM/dd/yyyy', timezone)}
            </Text>
          )}
          <Touchable
            accessibilityLabel={`Remove photo ${index + 1}`}
            onPress={() => onRemove(photo)}
            style={styles.remove}
          >
            <View style={styles.circle}>
              <XIcon size={12} weight="bold" color={COLOR_BASE_WHITE} />
            </View>
          </Touchable>
        </View>
      ))}
      {Array.from({ length: free }, (_, index) => (
        <AddPhotoTile key={index} index={index} onPress={onAdd} style={tile}>
          <PlusIcon size={24} color={COLOR_BLACK_400} />
        </AddPhotoTile>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  tile: { height: 109, borderRadius: RADIUS.medium, overflow: 'hidden' },
  picture: { width: '100%', height: '100%', backgroundColor: COLOR_GREY_300 },
  date: {
    position: 'absolute',
    right: 4,
    bottom: 4,
    left: 4,
    borderRadius: RADIUS.medium,
    overflow: 'hidden',
    fontSize: 10,
    lineHeight: 14,
    textAlign: 'center',
    color: COLOR_BASE_WHITE,
    backgroundColor: `${COLOR_BASE_BLACK}99`,
  },
  // A finger finds it in the corner, not only on the circle.
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 44,
    height: 44,
    alignItems: 'flex-end',
    padding: 4,
  },
  circle: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_RED_500,
  },
});
