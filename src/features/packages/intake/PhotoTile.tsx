import { ImageIcon } from 'phosphor-react-native/src/icons/Image';
import { XCircleIcon } from 'phosphor-react-native/src/icons/XCircle';
import { Image, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR_BASE_WHITE, COLOR_BLACK_800 } from '@/components/theme/tokens';
import { Tile } from './Tile';

type Props = {
  /** The address of the photo, if there is one. */
  uri: string;
  onTake: () => void;
  onRemove: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The photo of a package, or the way to one. */
export const PhotoTile = ({ uri, onTake, onRemove, style }: Props) =>
  uri ? (
    <View style={[styles.frame, style]}>
      <Image source={{ uri }} accessibilityLabel="Photo of the package" style={styles.photo} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Remove photo"
        onPress={onRemove}
        style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
      >
        <View style={styles.circle}>
          <XCircleIcon size={26} color={COLOR_BLACK_800} />
        </View>
      </Pressable>
    </View>
  ) : (
    <Tile
      testID="take-picture-button"
      label="TAKE A PICTURE"
      Icon={ImageIcon}
      onPress={onTake}
      style={style}
    />
  );

const styles = StyleSheet.create({
  frame: { height: 120, borderRadius: 8, overflow: 'hidden' },
  photo: { width: '100%', height: '100%' },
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
