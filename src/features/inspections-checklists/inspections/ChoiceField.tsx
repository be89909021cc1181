import { CalendarBlankIcon } from 'phosphor-react-native/src/icons/CalendarBlank';
import { CaretDownIcon } from 'phosphor-react-native/src/icons/CaretDown';
import { MagnifyingGlassIcon } from 'phosphor-react-native/src/icons/MagnifyingGlass';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  BORDER,
  COLOR_BASE_WHITE,
  COLOR_BLACK_400,
  COLOR_BLACK_500,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';

const ICONS = { caret: CaretDownIcon, search: MagnifyingGlassIcon, calendar: CalendarBlankIcon };

type Props = {
  /** Stands above the field. */
  label?: string;
  value: string;
  /** Stands in the field while nothing is chosen. */
  placeholder: string;
  icon: keyof typeof ICONS;
  disabled?: boolean;
  onPress: () => void;
};

/** A field whose value is chosen in a `SelectModal`. */
export function ChoiceField({ label, value, placeholder, icon, disabled, onPress }: Props) {
  const Icon = ICONS[icon];
  const text = value || placeholder;
  return (
    <View style={styles.part}>
      {label && <Text style={styles.label}>{label}</Text>}
      <Touchable
        accessibilityLabel={label ? `${label}: ${text}` : text}
        disabled={disabled}
        onPress={onPress}
        style={[styles.field, disabled && styles.disabled]}
      >
        <Text size="large" numberOfLines={1} style={[styles.text, !value && styles.placeholder]}>
          {text}
        </Text>
        <Icon size={20} color={COLOR_BLACK_500} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  part: { gap: SPACE.tiny },
  label: { fontWeight: '500' },
  field: {
    ...BORDER,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.small,
    minHeight: 48,
    paddingHorizontal: SPACE.medium,
    borderRadius: RADIUS.small,
    backgroundColor: COLOR_BASE_WHITE,
  },
  disabled: { opacity: 0.5 },
  text: { flex: 1 },
  placeholder: { color: COLOR_BLACK_400 },
});
