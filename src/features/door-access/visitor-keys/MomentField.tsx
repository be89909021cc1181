import { format } from 'date-fns/format';
import { CalendarBlankIcon } from 'phosphor-react-native/src/icons/CalendarBlank';
import { ClockIcon } from 'phosphor-react-native/src/icons/Clock';
import { StyleSheet } from 'react-native';
import { Text } from '@/components/Text';
import {
  BORDER,
  COLOR_BLACK_500,
  COLOR_GREY_200,
  INPUT_PLACEHOLDER_COLOR,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import type { Picked } from './keychainForm';

type Props = { label: string; mode: 'date' | 'time'; value?: Picked; onPress: () => void };

const LOOKS = {
  date: { pattern: 'MM/dd/yyyy', placeholder: 'MM/DD/YYYY', Icon: CalendarBlankIcon },
  time: { pattern: 'hh:mm a', placeholder: 'Select time', Icon: ClockIcon },
};

/** Shows a date or a time; a press asks for another one. */
export function MomentField({ label, mode, value, onPress }: Props) {
  const { pattern, placeholder, Icon } = LOOKS[mode];
  const text = value ? format(value, pattern) : placeholder;
  return (
    <Touchable accessibilityLabel={`${label}: ${text}`} style={styles.field} onPress={onPress}>
      <Text style={[styles.text, !value && styles.placeholder]}>{text}</Text>
      <Icon size={20} color={COLOR_BLACK_500} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: SPACE.medium,
    ...BORDER,
    borderRadius: RADIUS.small,
    backgroundColor: COLOR_GREY_200,
  },
  text: { flex: 1 },
  placeholder: { color: INPUT_PLACEHOLDER_COLOR },
});
