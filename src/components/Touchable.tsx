import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { usePressedPlace } from './overlay/usePressedPlace';

type Props = Omit<ComponentProps<typeof Pressable>, 'style'> & { style?: StyleProp<ViewStyle> };

/** What can be pressed and is no `Button`: a row, a tile, an icon. It fades while it is held. */
export const Touchable = ({ style, ...rest }: Props) => (
  <Pressable
    accessibilityRole="button"
    onPressIn={usePressedPlace()}
    {...rest}
    style={({ pressed }) => [style, pressed && styles.pressed]}
  />
);

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
