/*
 * Draws a filter sheet in which pressing a row is already the choice, with no step to confirm it.
 * It holds no state and doesn't close itself: `onSelect` gets the option, and the caller unmounts
 * the sheet.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Text } from '../Text';
import { COLOR_BLACK_400, COLOR_GREY_300 } from '../theme/tokens';
import { FilterSheet, filterRow } from './FilterSheet';

type ListFilterOption = {
  value: string;
  label: string;
  /** At the right end. */
  additionalLabel?: string;
  /**
   * The row stays in the list, greyed, but can't be pressed.
   */
  disabled?: boolean;
};

/**
 * Generic, so `onSelect` gets back the caller's own option type with whatever further fields it
 * has.
 */
type Props<Option> = {
  title: string;
  items: Option[];
  onClose: () => void;
  onSelect: (option: Option) => void;
};

/** A sheet from which one option is picked. */
export const ListFiltersSingleSelect = <Option extends ListFilterOption>({
  onSelect,
  ...sheet
}: Props<Option>) => (
  <FilterSheet
    {...sheet}
    renderItem={(option) => (
      <Pressable
        accessibilityRole="button"
        disabled={option.disabled}
        onPress={() => onSelect(option)}
        style={({ pressed }) => [filterRow, (pressed || option.disabled) && styles.grey]}
      >
        <Text style={[styles.label, option.disabled && styles.dimmed]}>{option.label}</Text>
        {option.additionalLabel ? (
          <Text style={[styles.note, option.disabled && styles.dimmed]}>
            {option.additionalLabel}
          </Text>
        ) : null}
      </Pressable>
    )}
  />
);

const styles = StyleSheet.create({
  grey: { backgroundColor: COLOR_GREY_300 },
  label: { flexShrink: 1, fontWeight: '500' },
  dimmed: { color: COLOR_BLACK_400 },
  note: { fontWeight: '500' },
});
