import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR_BASE_WHITE, COLOR_GREY_300, RADIUS } from './theme/tokens';

type CardProps = { children?: ReactNode; style?: StyleProp<ViewStyle> };

export const Card = ({ children, style }: CardProps) => (
  <View style={[styles.card, style]}>{children}</View>
);

const styles = StyleSheet.create({
  card: {
    backgroundColor: COLOR_BASE_WHITE,
    borderWidth: 1,
    borderColor: COLOR_GREY_300,
    borderRadius: RADIUS.medium,
    paddingVertical: 28,
    paddingHorizontal: 18,
  },
});
