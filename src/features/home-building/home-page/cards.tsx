import { Children, use, useState, type ReactNode } from 'react';
import {
  Platform,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { scrollKeys } from '@/components/scrollKeys';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_400, COLOR_GREY_800, RADIUS } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useHasLargeText } from '@/components/useHasLargeText';
import { isOstrevin } from '@/core/config';
import { Picture } from '../Picture';
import { PicturesWait } from '../picturesWait';

type RowProps = { children: ReactNode; gap?: number };

/** A widget's cards, side by side. */
export function CardRow({ children, gap = 10 }: RowProps) {
  const isOutOfSight = use(PicturesWait);
  const [hasMoved, setHasMoved] = useState(false);
  // One more than fit beside each other.
  const ready = Math.ceil(useWindowDimensions().width / NARROWEST) + 1;
  return (
    <ScrollView
      horizontal
      ref={scrollKeys}
      // Without it, a mouse has no way to the cards that are out of sight.
      showsHorizontalScrollIndicator={Platform.OS === 'web'}
      onScroll={() => setHasMoved(true)}
      scrollEventThrottle={100}
      contentContainerStyle={[styles.row, { gap }]}
    >
      {Children.map(children, (card, index) => (
        <PicturesWait value={isOutOfSight || (!hasMoved && index >= ready)}>{card}</PicturesWait>
      ))}
    </ScrollView>
  );
}

/** Stands in the place of the cards. */
export const RowNote = ({ children }: { children: string }) => (
  <Text style={styles.note}>{children}</Text>
);

/** Read there after a failure. The widget asks again by itself. */
export const NOT_THERE_YET = 'This could not be loaded yet. We keep trying.';

type CardProps = { onPress: () => void; style?: StyleProp<ViewStyle>; children: ReactNode };

export const Card = ({ onPress, style, children }: CardProps) => (
  <Touchable onPress={onPress} style={[styles.card, style]}>
    {children}
  </Touchable>
);

/** Darkens a picture so that white text can be read on it. */
const veil = (): ViewStyle =>
  isOstrevin()
    ? { backgroundColor: 'rgba(0, 0, 0, 0.45)' }
    : {
        backgroundImage:
          'linear-gradient(transparent, rgba(0, 0, 0, 0.2) 30%, rgba(0, 0, 0, 0.3) 70%, rgba(0, 0, 0, 0.8))',
      };

/** A card that is filled with a picture. */
export const PictureCard = ({ uri, style, children, ...card }: CardProps & { uri: string }) => (
  <Card {...card} style={[styles.picture, style, useHasLargeText() && styles.wide]}>
    <Picture uri={uri} />
    <View style={[StyleSheet.absoluteFill, veil()]} />
    {children}
  </Card>
);

/** Of all cards with a picture. */
const NARROWEST = 144;

const styles = StyleSheet.create({
  row: { flexGrow: 1, paddingHorizontal: 10 },
  note: { margin: 10, color: COLOR_BLACK_500 },
  card: { borderWidth: 1, borderColor: COLOR_GREY_400, borderRadius: RADIUS.small },
  picture: {
    width: NARROWEST,
    minHeight: 144,
    borderWidth: 0,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: COLOR_GREY_800,
  },
  wide: { width: 210 },
});
