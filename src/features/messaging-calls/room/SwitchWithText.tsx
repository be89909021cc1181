import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_GREY_800,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';

type Props = {
  switchText: string;
  /** While it is on. */
  switchTextStyle: StyleProp<TextStyle>;
  switchBackgroundColor: string;
  value: boolean;
  onSwitch: () => void;
};

/** One of several ways; a press on it chooses it. */
export const SwitchWithText = ({
  switchText,
  switchTextStyle,
  switchBackgroundColor,
  value,
  onSwitch,
}: Props) => (
  <Touchable
    accessibilityRole="radio"
    accessibilityLabel={switchText}
    aria-checked={value}
    hitSlop={8}
    onPress={onSwitch}
    style={[styles.pill, value ? { backgroundColor: switchBackgroundColor } : styles.off]}
  >
    <Text style={value ? switchTextStyle : styles.offText}>{switchText}</Text>
    <View style={styles.knob} />
  </Touchable>
);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    padding: 4,
    paddingLeft: 8,
    borderRadius: 24,
  },
  off: {
    flexDirection: 'row-reverse',
    paddingLeft: 4,
    paddingRight: 8,
    backgroundColor: COLOR_GREY_800,
  },
  offText: { color: COLOR_BLACK_500 },
  knob: { width: 20, height: 20, borderRadius: RADIUS.round, backgroundColor: COLOR_BASE_WHITE },
});
