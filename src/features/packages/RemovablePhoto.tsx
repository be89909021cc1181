import { XCircleIcon } from 'phosphor-react-native/src/icons/XCircle';
import { Image, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { swallowPresses } from '@/components/overlay/layers';
import { COLOR_BASE_WHITE, COLOR_BLACK_800 } from '@/components/theme/tokens';

type Props = { uri: string; onRemove: () => void; style?: StyleProp<ViewStyle> };

/** A photo that is about to be sent, with a cross in its corner. */
export const RemovablePhoto = ({ uri, onRemove, style }: Props) => (
  <View style={[styles.frame, style]}>
    <Image
      source={{ uri }}
      accessible
      accessibilityRole="image"
      accessibilityLabel="Photo of the package"
      style={StyleSheet.absoluteFill}
    />
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Remove photo"
      onPress={() => {
        // Below it lies the way to another photo, which the second tap of a double tap would hit.
        swallowPresses();
        onRemove();
      }}
      style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
    >
      <View style={styles.circle}>
        <XCircleIcon size={26} color={COLOR_BLACK_800} />
      </View>
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  frame: { borderRadius: 8, overflow: 'hidden' },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  circle: { borderRadius: 13, backgroundColor: COLOR_BASE_WHITE },
  pressed: { opacity: 0.6 },
});
