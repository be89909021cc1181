import type { ReactNode } from 'react';
import { Pressable, StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { Text } from './Text';
import { LINK_COLOR } from './theme/tokens';

type LinkProps = { children: ReactNode; onPress?: () => void; textStyle?: StyleProp<TextStyle> };

export function Link({ children, onPress, textStyle }: LinkProps) {
  return (
    <Pressable
      accessibilityRole="link"
      hitSlop={14}
      onPress={() => onPress?.()}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <Text style={[styles.text, textStyle]}>{children}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  text: { color: LINK_COLOR, fontSize: 13, textDecorationLine: 'underline' },
  pressed: { opacity: 0.6 },
});
