/*
 * Draws a filter sheet whose rows carry check boxes and whose footer confirms the whole selection
 * at once. The ticks live in this component until then, so closing it leaves the caller's
 * selection as it was.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../Button';
import { CheckBox } from '../forms/CheckBox';
import { Text } from '../Text';
import { TouchArea } from '../TouchArea';
import { FilterSheet, filterRow } from './FilterSheet';

type Props = {
  title: string;
  items: { value: string; label: string }[];
  selectedItems?: string[];
  /** The ticks are dropped. */
  onClose: () => void;
  /**
   * Gets the complete selection, not the difference, including earlier values that no item shows.
   */
  onConfirm: (values: string[]) => void;
};

/** A sheet in which several options are ticked. */
export function ListFiltersMultiSelect({ selectedItems = [], onConfirm, ...sheet }: Props) {
  // Copied once on mounting: a later change of `selectedItems` doesn't reach an open sheet.
  const [ticked, setTicked] = useState(selectedItems);

  // A new tick goes to the end: A, C and then B gives A, C, B, whatever the order of the rows.
  const toggle = (value: string) =>
    setTicked(ticked.includes(value) ? ticked.filter((one) => one !== value) : [...ticked, value]);

  return (
    <FilterSheet
      {...sheet}
      renderItem={({ value, label }) => (
        <TouchArea style={filterRow} onPress={() => toggle(value)}>
          <Text style={styles.label}>{label}</Text>
          <CheckBox
            accessibilityLabel={label}
            checked={ticked.includes(value)}
            onPress={() => toggle(value)}
          />
        </TouchArea>
      )}
      footer={
        <Button size="medium" style={styles.confirm} onPress={() => onConfirm(ticked)}>
          Confirm
        </Button>
      }
    />
  );
}

const styles = StyleSheet.create({
  label: { flexShrink: 1, fontWeight: '500' },
  confirm: { marginTop: 20 },
});
