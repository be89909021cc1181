import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { RADIUS } from './theme/tokens';

type Props = { children?: ReactNode; backgroundColor?: string; style?: StyleProp<ViewStyle> };

/** A coloured circle that holds a glyph. */
export const CircleIcon = ({ children, backgroundColor, style }: Props) => (
  <View
    testID="CircleIcon"
    style={[styles.circle, backgroundColor ? { backgroundColor } : null, style]}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({
  circle: {
    width: 42,
    height: 42,
    borderRadius: RADIUS.round,
    marginRight: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#E3B65E',
  },
});
