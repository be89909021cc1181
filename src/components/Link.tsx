import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { Text } from './Text';
import { LINK_COLOR } from './theme/tokens';
import { Touchable } from './Touchable';

type LinkProps = { children: ReactNode; onPress?: () => void; textStyle?: StyleProp<TextStyle> };

export function Link({ children, onPress, textStyle }: LinkProps) {
  return (
    <Touchable accessibilityRole="link" hitSlop={14} onPress={() => onPress?.()}>
      <Text style={[styles.text, textStyle]}>{children}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  text: { color: LINK_COLOR, fontSize: 13, textDecorationLine: 'underline' },
});
