import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { ListFiltersSingleSelect } from '@/components/filters/ListFiltersSingleSelect';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_GREY_300,
  COLOR_GREY_600,
} from '@/components/theme/tokens';
import type { PackagesSettings } from '../records';

type Props = {
  settings: PackagesSettings | undefined;
  value: string;
  onChange: (location: string) => void;
  placeholder: string;
  /** Stands before the caret. */
  action?: string;
};

/** Where a package is kept. A building without such places has nothing to choose. */
export function LocationField({ settings, value, onChange, placeholder, action }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const items = (settings?.locations ?? []).map(({ name }) => ({ label: name, value: name }));
  const canChoose = items.length > 0;
  const text = value || placeholder;

  return (
    <>
      <Pressable
        accessibilityRole="button"
        // With an action the field says by itself what it does.
        accessibilityLabel={action ? undefined : `Location: ${text}`}
        disabled={!canChoose}
        onPress={() => setIsOpen(true)}
        style={({ pressed }) => [styles.field, (pressed || !canChoose) && styles.grey]}
      >
        <Text style={[styles.text, !value && styles.placeholder]}>{text}</Text>
        {canChoose && action && <Text style={styles.placeholder}>{action}</Text>}
        {canChoose && <CaretRightIcon size={16} color={COLOR_BLACK_500} />}
      </Pressable>
      {isOpen && (
        <ListFiltersSingleSelect
          title="Select Location"
          items={items}
          onClose={() => setIsOpen(false)}
          onSelect={({ value: location }) => {
            setIsOpen(false);
            onChange(location);
          }}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: COLOR_GREY_600,
    borderRadius: 4,
    backgroundColor: COLOR_BASE_WHITE,
  },
  grey: { backgroundColor: COLOR_GREY_300 },
  text: { flex: 1 },
  placeholder: { color: COLOR_BLACK_500 },
});
