import { FunnelIcon } from 'phosphor-react-native/src/icons/Funnel';
import { MagnifyingGlassIcon } from 'phosphor-react-native/src/icons/MagnifyingGlass';
import { XIcon } from 'phosphor-react-native/src/icons/X';
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { focusRing, Input, type InputProps } from '../forms/Input';
import { Text } from '../Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_800,
  COLOR_GREY_100,
  COLOR_GREY_500,
  COLOR_GREY_700,
  RADIUS,
} from '../theme/tokens';
import { Touchable } from '../Touchable';

export type SearchInputProps = Omit<InputProps, 'style'> & {
  showFilters?: boolean;
  handleFilterPress?: () => void;
  /** Of the whole bar. */
  style?: StyleProp<ViewStyle>;
  /** Of the search box. */
  containerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  placeholderColor?: string;
  /** How many characters are taken, whatever `maxLength` says. */
  limit?: number;
  /** Adds a cross while there is a text. */
  onClear?: () => void;
};

/** The search bar of a list. It reports each change at once. */
export function SearchInput({
  showFilters = false,
  handleFilterPress,
  style,
  containerStyle,
  inputStyle,
  placeholderColor = COLOR_BLACK_800,
  limit = 35,
  onClear,
  onFocus,
  onBlur,
  ...field
}: SearchInputProps) {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={[styles.bar, style]}>
      <View style={[styles.box, isFocused && [styles.focused, focusRing], containerStyle]}>
        <MagnifyingGlassIcon size={20} weight="thin" color={COLOR_BLACK_800} />
        <Input
          accessibilityLabel={field.placeholder ?? 'Search'}
          returnKeyType="search"
          {...field}
          maxLength={limit}
          autoCorrect={false}
          autoCapitalize="none"
          placeholderTextColor={placeholderColor}
          containerStyle={styles.field}
          style={[styles.text, inputStyle]}
          onFocus={(event) => {
            setIsFocused(true);
            onFocus?.(event);
          }}
          onBlur={() => {
            setIsFocused(false);
            onBlur?.();
          }}
        />
        {onClear && field.value ? (
          <Touchable
            accessibilityLabel="Clear search"
            hitSlop={4}
            onPress={onClear}
            style={styles.clear}
          >
            <XIcon size={16} color={COLOR_BLACK_800} />
          </Touchable>
        ) : null}
      </View>
      {showFilters && (
        <Touchable
          accessibilityLabel="Filters"
          hitSlop={2}
          onPress={handleFilterPress}
          style={styles.filters}
        >
          <FunnelIcon size={16} weight="fill" color={COLOR_BASE_WHITE} />
          <Text style={styles.filtersText}>FILTERS</Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 40 },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 38,
    paddingLeft: 8,
    borderWidth: 1,
    borderColor: COLOR_GREY_500,
    borderRadius: RADIUS.small,
    backgroundColor: COLOR_GREY_100,
  },
  field: { flex: 1, marginTop: 0, marginBottom: 0 },
  // The ring of a focused field belongs round the whole box.
  focused: { borderColor: COLOR_GREY_700 },
  text: {
    minHeight: 36,
    borderWidth: 0,
    outlineWidth: 0,
    backgroundColor: COLOR_GREY_100,
    fontSize: 14,
  },
  clear: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
  filters: {
    minWidth: 44,
    minHeight: 40,
    paddingHorizontal: 2,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderRadius: RADIUS.small,
    backgroundColor: COLOR_BLACK_800,
  },
  filtersText: { color: COLOR_BASE_WHITE, fontSize: 9, fontWeight: '500' },
});
