import { Children, isValidElement, use, type ReactElement, type ReactNode } from 'react';
import {
  ActivityIndicator,
  Pressable,
  StyleSheet,
  View,
  type PressableProps,
  type StyleProp,
  type TextProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { useAwaitsPhotos } from '@/core/forms/awaitedPhotos';
import { classNames } from '@/core/utils/classNames';
import hex2Rgb from '@/core/utils/hex2Rgb';
import { HoldContext } from './overlay/held';
import { useKeepClear } from './overlay/keepClear';
import { usePressedPlace } from './overlay/usePressedPlace';
import { Text } from './Text';
import {
  BUTTON_DISABLED_BACKGROUND,
  BUTTON_DISABLED_TEXT_COLOR,
  COLOR_BASE_WHITE,
  COLOR_PRIMARY,
  COLOR_RED_500,
  COLOR_TRANSPARENT,
  RADIUS,
} from './theme/tokens';

export type ButtonProps = Omit<PressableProps, 'onPress' | 'style' | 'children' | 'disabled'> & {
  children?: ReactNode;
  onPress?: () => void;
  /** The main action of a screen or dialog. */
  primary?: boolean;
  /** Secondary actions. */
  light?: boolean;
  bordered?: boolean;
  /** A text action such as "Cancel". */
  transparent?: boolean;
  /** An urgent action. */
  danger?: boolean;
  /** "large" stands at the foot of a form, "medium" alone on a page or in a dialog. */
  size?: 'medium' | 'large';
  disabled?: boolean;
  /** Given to what sends something. That waits by itself for the photos of its form. */
  loading?: boolean;
  /**
   * Leaves the form, and waits for no photo. In a dialog that is impossible while it is held. Once its
   * action goes on without it, the button reads "Close", since it cancels nothing any more.
   */
  isWayOut?: boolean;
  /** Of the spinner; that of the text by default. */
  indicatorColor?: string;
  /** Large text makes a button higher: it has a `minHeight`, never a `height`. */
  style?: StyleProp<ViewStyle & { height?: never }>;
  placeholderStyle?: StyleProp<TextStyle>;
};

export function Button({
  children,
  onPress,
  primary = true,
  light,
  bordered,
  transparent,
  danger,
  size,
  disabled: isDisabled,
  loading: isSending,
  isWayOut = false,
  indicatorColor,
  style,
  placeholderStyle,
  ...rest
}: ButtonProps) {
  const hold = use(HoldContext);
  const keepClear = useKeepClear();
  const awaitsPhotos = useAwaitsPhotos();
  const loading = isSending || (isSending === false && !isWayOut && awaitsPhotos);
  const disabled = isDisabled || (isWayOut && hold === 'held');
  const buttonStyle = classNames(styles, styles.button, {
    primary,
    light,
    danger,
    bordered,
    transparent,
    medium: size === 'medium',
    large: size === 'large',
    disabled,
  });
  const labelStyle: StyleProp<TextStyle> = placeholderStyle
    ? [styles.label, placeholderStyle]
    : classNames(styles, styles.label, {
        disabledLabel: disabled,
        brandLabel: transparent || bordered || light,
      });

  // The button itself has its margins and borders; its parts only stand as the caller wants them.
  const {
    gap,
    flexDirection = 'row',
    alignItems = 'center',
    justifyContent = 'center',
  } = StyleSheet.flatten(style) ?? {};
  const arrangement = { gap, flexDirection, alignItems, justifyContent };

  const parts = joinTexts(isWayOut && hold === 'running' ? 'Close' : children);
  const name = parts.filter(isPlain).join('');
  // With another count it means the same, so that several can be added quickly.
  const notePress = usePressedPlace(name.replace(/\d+/g, ''), loading);
  const content = parts.map((part, index) => {
    if (isPlain(part)) {
      return (
        <Text key={index} testID={rest.testID && `${rest.testID}Text`} style={labelStyle}>
          {part}
        </Text>
      );
    }
    return isText(part) ? (
      <Text {...part.props} key={index} style={[labelStyle, part.props.style]} />
    ) : (
      part
    );
  });

  return (
    <Pressable
      ref={disabled ? undefined : keepClear}
      accessibilityRole="button"
      // The spinner takes the place of the text, not of the name.
      accessibilityLabel={loading ? name || undefined : undefined}
      hitSlop={4}
      accessibilityState={{ disabled: Boolean(disabled), busy: Boolean(loading) }}
      onPressIn={notePress}
      {...rest}
      disabled={disabled || loading}
      onPress={() => onPress?.()}
      style={({ pressed }) => [
        buttonStyle,
        style,
        disabled && styles.dimmed,
        pressed && styles.pressed,
      ]}
    >
      {loading ? (
        <ActivityIndicator
          accessibilityLabel="Loading"
          color={indicatorColor ?? StyleSheet.flatten(labelStyle)?.color}
        />
      ) : (
        <View style={[styles.row, parts.length > 1 && arrangement]}>{content}</View>
      )}
    </Pressable>
  );
}

/** `{points} points` comes as two texts, but is one label. */
const joinTexts = (children: ReactNode) =>
  Children.toArray(children).reduce<ReactNode[]>((parts, part) => {
    const last = parts.at(-1);
    return isPlain(part) && isPlain(last)
      ? [...parts.slice(0, -1), `${last}${part}`]
      : [...parts, part];
  }, []);

const isPlain = (part: ReactNode) => typeof part === 'string' || typeof part === 'number';
const isText = (part: ReactNode): part is ReactElement<TextProps> =>
  isValidElement(part) && part.type === Text;

const styles = StyleSheet.create({
  button: { borderRadius: RADIUS.small, minHeight: 40, justifyContent: 'center' },
  medium: { minHeight: 44 },
  large: { minHeight: 50 },
  primary: { backgroundColor: COLOR_PRIMARY },
  light: { backgroundColor: `rgba(${hex2Rgb(COLOR_PRIMARY)}, 0.1)` },
  danger: { backgroundColor: COLOR_RED_500 },
  bordered: { backgroundColor: COLOR_TRANSPARENT, borderWidth: 1, borderColor: COLOR_PRIMARY },
  transparent: { backgroundColor: COLOR_TRANSPARENT },
  disabled: { backgroundColor: BUTTON_DISABLED_BACKGROUND, borderColor: COLOR_TRANSPARENT },
  dimmed: { opacity: 0.5 },
  pressed: { opacity: 0.8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', flexShrink: 1 },
  label: {
    // Beside an icon a long one wraps.
    flexShrink: 1,
    color: COLOR_BASE_WHITE,
    fontSize: 18,
    fontWeight: '500',
    textAlign: 'center',
  },
  disabledLabel: { color: BUTTON_DISABLED_TEXT_COLOR },
  brandLabel: { color: COLOR_PRIMARY },
});
