import { StyleSheet, View } from 'react-native';
import { Calendar } from '@/components/calendar/Calendar';
import { Text } from '@/components/Text';
import { COLOR_GREY_300, RADIUS } from '@/components/theme/tokens';
import { monthlyPermissionOf } from '../data/accessWindow';

type Props = { value: string; onChange: (monthlyPermission: string) => void };

/** Which weekday of each month: a day of the present month stands for it. */
export const MonthlyDay = ({ value, onChange }: Props) => (
  <>
    <Text size="large" accessibilityLiveRegion="polite" style={styles.day}>
      Day: {value}
    </Text>
    <Calendar
      isFixed
      onDayPress={(day) => onChange(monthlyPermissionOf(day))}
      renderDay={({ number, isDisabled }) => (
        <View style={[styles.circle, isDisabled && styles.disabled]}>
          <Text>{number}</Text>
        </View>
      )}
    />
  </>
);

const styles = StyleSheet.create({
  day: { paddingVertical: 16 },
  circle: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_GREY_300,
  },
  disabled: { opacity: 0.4 },
});
