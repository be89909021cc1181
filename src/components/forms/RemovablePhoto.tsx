import { XCircleIcon } from 'phosphor-react-native/src/icons/XCircle';
import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR_BASE_WHITE, COLOR_BLACK_800, COLOR_GREY_300, RADIUS } from '../theme/tokens';
import { Touchable } from '../Touchable';
import { UriImage } from '../UriImage';

type Props = {
  /** Absent while it is on its way. */
  uri?: string;
  /** What a screen reader calls it, such as "Photo 2". */
  label?: string;
  onRemove: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Narrower photos, as three in a row on a small phone, have a smaller cross. */
const SMALL = 100;

/** A photo that is about to be sent, with a cross in its corner. */
export const RemovablePhoto = ({ uri, label = 'Photo', onRemove, style }: Props) => (
  <View style={[styles.frame, style]}>
    {uri === undefined ? (
      <ActivityIndicator accessibilityLabel="Loading" style={styles.awaited} />
    ) : (
      <UriImage
        uri={uri}
        accessible
        accessibilityRole="image"
        accessibilityLabel={label}
        style={StyleSheet.absoluteFill}
      />
    )}
    <Touchable
      // The next photo's takes its place, and is another one.
      key={uri}
      accessibilityLabel={`Remove ${label.toLowerCase()}`}
      onPress={onRemove}
      style={styles.remove}
    >
      <View style={styles.circle}>
        <XCircleIcon
          size={Number(StyleSheet.flatten(style)?.width) < SMALL ? 18 : 26}
          color={COLOR_BLACK_800}
        />
      </View>
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  awaited: { ...StyleSheet.absoluteFill, backgroundColor: COLOR_GREY_300 },
  frame: { borderRadius: RADIUS.medium, overflow: 'hidden' },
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
  circle: { borderRadius: 13, backgroundColor: COLOR_BASE_WHITE },
});
