import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR_BASE_WHITE, COLOR_GREY_400, RADIUS } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';

type Props = {
  label: string;
  isOn: boolean;
  onChange: () => void;
  isDisabled?: boolean;
  /** Of the track while it is on. */
  color: string;
  /** What stands below it. */
  children: ReactNode;
};

export const SmallSwitch = ({ label, isOn, onChange, isDisabled, color, children }: Props) => (
  <Touchable
    role="switch"
    aria-checked={isOn}
    aria-label={label}
    disabled={isDisabled}
    onPress={onChange}
    style={styles.place}
  >
    <View style={[styles.track, isOn && [styles.trackOn, { backgroundColor: color }]]}>
      <View style={styles.thumb} />
    </View>
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  place: { minWidth: 64, minHeight: 44, alignItems: 'center', justifyContent: 'center', gap: 4 },
  track: {
    width: 38,
    height: 22,
    padding: 2,
    borderRadius: RADIUS.round,
    alignItems: 'flex-start',
    backgroundColor: COLOR_GREY_400,
  },
  trackOn: { alignItems: 'flex-end' },
  thumb: {
    width: 18,
    height: 18,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_BASE_WHITE,
    boxShadow: '0 1px 2px rgba(0, 0, 0, 0.3)',
  },
});
