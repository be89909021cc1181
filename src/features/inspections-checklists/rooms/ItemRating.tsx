import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_GREEN_500,
  COLOR_LIGHT_PRIMARY,
  COLOR_ORANGE_400,
  COLOR_RED_300,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import type { ChangeItem, ItemState } from './ItemPhotos';
import type { RoomsRecord } from './record';

const RATINGS = ['Poor', 'Fair', 'Good'] as const;
const COLORS = {
  inspection: {
    Poor: COLOR_RED_300,
    Fair: COLOR_ORANGE_400,
    Good: COLOR_GREEN_500,
    other: COLOR_LIGHT_PRIMARY,
  },
  checklist: { Poor: '#FFA7A1', Fair: '#FED79C', Good: '#9CE5B5', other: '#F0F1F5' },
};

type Props = Pick<ItemState, 'item'> & { kind: RoomsRecord['kind']; change: ChangeItem };

export const ItemRating = ({ kind, item, change }: Props) => (
  <View style={styles.part}>
    <Text size="large">How would you rate the overall condition?</Text>
    <View role="radiogroup" style={styles.row}>
      {RATINGS.map((rating) => {
        const isChosen = item.rating === rating;
        return (
          <Touchable
            key={rating}
            role="radio"
            aria-checked={isChosen}
            aria-label={rating}
            onPress={() => change((now) => ({ item: { ...now.item, rating } }))}
            style={[styles.rating, { backgroundColor: COLORS[kind][isChosen ? rating : 'other'] }]}
          >
            <Text
              size="large"
              style={[
                isChosen && styles.chosen,
                isChosen && COLORS[kind][rating] === COLOR_GREEN_500 && styles.onDark,
              ]}
            >
              {rating}
            </Text>
          </Touchable>
        );
      })}
    </View>
  </View>
);

const styles = StyleSheet.create({
  part: { gap: SPACE.small },
  row: { flexDirection: 'row', gap: SPACE.medium },
  rating: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.small,
  },
  chosen: { fontWeight: '600' },
  onDark: { color: COLOR_BASE_WHITE },
});
