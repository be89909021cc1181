import { Image, StyleSheet, View, type ImageStyle, type StyleProp } from 'react-native';
import { iconMap, type ImageIconName } from './iconMap';

export { iconMap, type ImageIconName };

type Props = {
  name: ImageIconName;
  size?: number;
  style?: StyleProp<ImageStyle>;
  withCircleBackground?: boolean;
};

/** One of the brand's own pictures, which stand where other brands show line icons. */
export function ImageIcon({ name, size = 24, style, withCircleBackground }: Props) {
  const icon = (
    <Image
      source={iconMap[name]}
      resizeMode="contain"
      style={[{ width: size, height: size }, style]}
    />
  );
  return withCircleBackground ? <View style={styles.circle}>{icon}</View> : icon;
}

const styles = StyleSheet.create({
  /** It has no fill of its own: what lies behind shows through. */
  circle: {
    width: 50,
    height: 50,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
