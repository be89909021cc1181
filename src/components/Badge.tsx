import type { ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import hex2Rgb from '@/core/utils/hex2Rgb';
import { capitalize } from '@/core/utils/text';
import { Text } from './Text';
import { componentTheme } from './theme/componentTheme';
import {
  COLOR_BLUE_500,
  COLOR_GREEN_500,
  COLOR_ORANGE_500,
  COLOR_PURPLE_500,
  COLOR_RED_500,
  RADIUS,
} from './theme/tokens';
import { useHasLargeText } from './useHasLargeText';

type Props = Omit<ViewProps, 'style'> & {
  children?: ReactNode;
  /** "green", "red", "orange", "blue" or "purple"; grey otherwise. */
  color?: string;
  /** A pale fill with a coloured text. */
  isLight?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

const COLORS: Partial<Record<string, string>> = {
  Green: COLOR_GREEN_500,
  Red: COLOR_RED_500,
  Orange: COLOR_ORANGE_500,
  Blue: COLOR_BLUE_500,
  Purple: COLOR_PURPLE_500,
};

/** A short status in a pill. */
export function Badge({ children, color = '', isLight = false, style, textStyle, ...rest }: Props) {
  const tone = COLORS[capitalize(color)];
  const fill = tone && { backgroundColor: isLight ? `rgba(${hex2Rgb(tone)}, 0.1)` : tone };
  const lines = useHasLargeText() ? 2 : 1;
  const textColor = tone && isLight && { color: tone };

  return (
    <View {...rest} style={[styles.badge, fill, style]}>
      {typeof children === 'string' ? (
        <Text numberOfLines={lines} style={[styles.text, textColor, textStyle]}>
          {children}
        </Text>
      ) : typeof children === 'number' ? (
        <Text>{children}</Text>
      ) : (
        children
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    ...componentTheme.Badge.base,
    minWidth: 48,
    minHeight: 24,
    maxWidth: '100%',
    borderRadius: RADIUS.round,
  },
  text: { ...componentTheme.Badge.text, fontSize: 12, fontWeight: '500' },
});
