import { StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_GREY_600,
  COLOR_GREY_800,
  COLOR_PRIMARY,
  RADIUS,
} from '../theme/tokens';
import { Touchable } from '../Touchable';

type Props = {
  label: string;
  /** What screen readers call it, where the label doesn't say whose setting it is. */
  accessibilityLabel?: string;
  /** Explains it below. */
  hint?: string;
  isOn: boolean;
  isDisabled?: boolean;
  onChange: (isOn: boolean) => void;
};

/** A setting that is on or off. The whole row takes the press. */
export const SwitchRow = ({
  label,
  accessibilityLabel = label,
  hint,
  isOn,
  isDisabled,
  onChange,
}: Props) => (
  <Touchable
    role="switch"
    aria-checked={isOn}
    aria-label={accessibilityLabel}
    disabled={isDisabled}
    onPress={() => onChange(!isOn)}
    style={styles.row}
  >
    <View style={styles.texts}>
      <Text size="large">{label}</Text>
      {hint && <Text style={styles.hint}>{hint}</Text>}
    </View>
    <SwitchMark isOn={isOn} />
  </Touchable>
);

/** The switch alone, for what is no row. It takes no press itself. */
export const SwitchMark = ({ isOn }: { isOn: boolean }) => (
  <View style={[styles.track, isOn && styles.trackOn]}>
    <View style={styles.thumb} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 52,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_GREY_600,
  },
  texts: { flex: 1 },
  hint: { color: COLOR_BLACK_500 },
  track: {
    width: 50,
    height: 30,
    padding: 2,
    borderRadius: RADIUS.round,
    alignItems: 'flex-start',
    backgroundColor: COLOR_GREY_800,
  },
  trackOn: { alignItems: 'flex-end', backgroundColor: COLOR_PRIMARY },
  thumb: { width: 26, height: 26, borderRadius: RADIUS.round, backgroundColor: COLOR_BASE_WHITE },
});
