import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_300,
  COLOR_BLACK_800,
  COLOR_GREEN_500,
  COLOR_ORANGE_400,
  COLOR_PRIMARY,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { UriImage } from '@/components/UriImage';
import { useHasLargeText } from '@/components/useHasLargeText';
import { isOstrevin } from '@/core/config';

type Props = {
  amenity: string;
  /** Its address. */
  picture: string;
  /** When a booking is: the day, or "June 02 | 9:00AM - 11:00AM". */
  date?: string;
  /** What the badge says; amenities have none. */
  label?: string;
  confirmed?: boolean;
  cancelled?: boolean;
  onPress: () => void;
  testID?: string;
};

/** A card with a picture: an amenity, or a booking of one. */
export function ReservationBox({
  amenity,
  picture,
  date,
  label,
  confirmed = false,
  cancelled = false,
  onPress,
  testID = 'reservationBox',
}: Props) {
  const { width } = useWindowDimensions();
  const lines = useHasLargeText() ? 2 : 1;
  const styles = getStyles(Boolean(label), width);
  const color = confirmed ? COLOR_GREEN_500 : COLOR_ORANGE_400;

  return (
    <Touchable
      testID={testID}
      accessibilityLabel={[amenity, date, label].filter(Boolean).join(', ')}
      onPress={onPress}
      style={styles.card}
    >
      <View style={styles.picture}>
        {picture ? (
          <UriImage uri={picture} resizeMode="cover" style={StyleSheet.absoluteFill} />
        ) : null}
        {isOstrevin() && <View style={[StyleSheet.absoluteFill, styles.veil]} />}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={lines} style={styles.title}>
          {amenity}
        </Text>
        {date && (
          <Text numberOfLines={2 * lines} style={styles.date}>
            {
              // The hours have a line of their own, and no day parts from its month.
              date.replace(' | ', '\n').replace(/ (?=\d)/g, '\u00a0')
            }
          </Text>
        )}
        {label && (
          <View style={[styles.badge, { backgroundColor: cancelled ? COLOR_BLACK_300 : color }]}>
            <Text size="caption" style={styles.label}>
              {label}
            </Text>
          </View>
        )}
      </View>
    </Touchable>
  );
}

/** One brand has flat cards in its own colour. */
function getStyles(hasLabel: boolean, width: number) {
  const isFlat = isOstrevin();
  const height = isFlat ? width * 0.4 * 0.81 : (width / 2) * (hasLabel ? 0.65 : 0.8);
  return StyleSheet.create({
    card: {
      width: '48%',
      marginBottom: SPACE.medium,
      borderRadius: RADIUS.medium,
      overflow: 'hidden',
      backgroundColor: isFlat ? COLOR_PRIMARY : COLOR_BLACK_800,
    },
    picture: { height, backgroundColor: COLOR_BLACK_300 },
    veil: { backgroundColor: 'rgba(0, 0, 0, 0.45)' },
    texts: {
      minHeight: width * 0.4 * 0.2,
      alignItems: isFlat ? 'flex-start' : 'center',
      justifyContent: 'center',
      gap: SPACE.tiny,
      padding: SPACE.small,
    },
    title: { maxWidth: '100%', fontSize: 13, fontWeight: '500', color: COLOR_BASE_WHITE },
    date: { fontSize: 11, color: COLOR_BASE_WHITE, textAlign: isFlat ? 'left' : 'center' },
    badge: {
      alignSelf: 'stretch',
      paddingVertical: 2,
      paddingHorizontal: SPACE.tiny,
      borderRadius: RADIUS.small,
    },
    label: { color: COLOR_BASE_WHITE, textAlign: 'center' },
  });
}
