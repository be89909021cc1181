/*
 * Draws a box with a mark in it when `checked` is true, and reports presses. It has no state, so
 * without a caller that changes `checked` a press leaves it looking as before.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Checkmark } from '../icons/pictures/Checkmark';
import {
  COLOR_BASE_WHITE,
  COLOR_GREY_100,
  COLOR_GREY_700,
  COLOR_PRIMARY,
  RADIUS,
} from '../theme/tokens';

type Props = {
  checked: boolean;
  /**
   * The argument is "checked" on each press, also when a tick is taken away; the new state has to
   * be worked out from the caller's own.
   */
  onPress?: (state: 'checked') => void;
  disabled?: boolean;
  size?: 'default' | 'large';
  /** Of the border and the mark once it is ticked. */
  color?: string;
  accessibilityLabel?: string;
  testID?: string;
};

const SIZES = {
  default: { box: 20, mark: { width: 14, height: 18 } },
  large: { box: 25, mark: { width: 18, height: 22 } },
};

/** The caller keeps whether it is ticked, and flips that on a press. */
export function CheckBox({
  checked,
  onPress,
  disabled = false,
  size = 'default',
  color = COLOR_PRIMARY,
  accessibilityLabel,
  testID,
}: Props) {
  // The size also sets the press area, brought to 44 in both cases: 20 plus twice 12, or 25 plus
  // twice 9.5.
  const { box, mark } = SIZES[size];
  return (
    <Pressable
      testID={testID}
      accessibilityRole="checkbox"
      accessibilityLabel={accessibilityLabel}
      aria-checked={checked}
      aria-disabled={disabled}
      disabled={disabled}
      hitSlop={(44 - box) / 2}
      onPress={() => onPress?.('checked')}
      style={({ pressed }) => [
        styles.box,
        { width: box, height: box },
        checked && { backgroundColor: COLOR_BASE_WHITE, borderColor: color },
        (pressed || disabled) && styles.dimmed,
      ]}
    >
      {checked && <Checkmark testID="CheckmarkIcon" fill={color} {...mark} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    borderRadius: RADIUS.small,
    borderWidth: 1,
    borderColor: COLOR_GREY_700,
    backgroundColor: COLOR_GREY_100,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dimmed: { opacity: 0.5 },
});
