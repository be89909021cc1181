import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ListFiltersSingleSelect } from '@/components/filters/ListFiltersSingleSelect';
import { Text } from '@/components/Text';
import {
  BORDER,
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_GREY_300,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { usePackagesSettings } from '../usePackagesSettings';

type Props = {
  /** Where the package is, if not in the own building. */
  buildingId?: number;
  value: string;
  onChange: (location: string) => void;
  placeholder: string;
  /** In place of that where there is nothing to choose. */
  emptyText?: string;
  /** Stands before the caret. */
  action?: string;
};

/** Where a package is kept. A building without such places has nothing to choose. */
export function LocationField({
  buildingId,
  value,
  onChange,
  placeholder,
  emptyText = placeholder,
  action,
}: Props) {
  const { settings } = usePackagesSettings(buildingId);
  const [isOpen, setIsOpen] = useState(false);
  const items = (settings?.locations ?? []).map(({ name }) => ({ label: name, value: name }));
  const canChoose = items.length > 0;
  const text = value || (canChoose ? placeholder : emptyText);

  return (
    <>
      <Touchable
        // With an action the field says by itself what it does.
        accessibilityLabel={action ? undefined : `Location: ${text}`}
        disabled={!canChoose}
        onPress={() => setIsOpen(true)}
        style={[styles.field, !canChoose && styles.grey]}
      >
        <Text style={[styles.text, !value && styles.placeholder]}>{text}</Text>
        {canChoose && action && <Text style={styles.placeholder}>{action}</Text>}
        {canChoose && <CaretRightIcon size={16} color={COLOR_BLACK_500} />}
      </Touchable>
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
    gap: SPACE.small,
    minHeight: 48,
    paddingHorizontal: SPACE.medium,
    ...BORDER,
    borderRadius: RADIUS.small,
    backgroundColor: COLOR_BASE_WHITE,
  },
  grey: { backgroundColor: COLOR_GREY_300 },
  text: { flex: 1 },
  placeholder: { color: COLOR_BLACK_500 },
});
