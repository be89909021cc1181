import { FunnelIcon } from 'phosphor-react-native/src/icons/Funnel';
import { MagnifyingGlassIcon } from 'phosphor-react-native/src/icons/MagnifyingGlass';
import {
  Pressable,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Input, type InputProps } from '../Input';
import { Text } from '../Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_800, COLOR_GREY_100, COLOR_GREY_500 } from '../theme/tokens';

type Props = Omit<InputProps, 'style'> & {
  showFilters?: boolean;
  handleFilterPress?: () => void;
  /** Of the whole bar. */
  style?: StyleProp<ViewStyle>;
  /** Of the search box. */
  containerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  placeholderColor?: string;
};

/** The search bar of a list. It reports each change at once. */
export const SearchInput = ({
  showFilters = false,
  handleFilterPress,
  style,
  containerStyle,
  inputStyle,
  placeholderColor = COLOR_BLACK_800,
  ...field
}: Props) => (
  <View style={[styles.bar, style]}>
    <View style={[styles.box, containerStyle]}>
      <MagnifyingGlassIcon size={20} weight="thin" color={COLOR_BLACK_800} />
      <Input
        accessibilityLabel={field.placeholder ?? 'Search'}
        returnKeyType="search"
        {...field}
        maxLength={35}
        autoCorrect={false}
        autoCapitalize="none"
        placeholderTextColor={placeholderColor}
        containerStyle={styles.field}
        style={[styles.text, inputStyle]}
      />
    </View>
    {showFilters && (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Filters"
        hitSlop={2}
        onPress={handleFilterPress}
        style={({ pressed }) => [styles.filters, pressed && styles.pressed]}
      >
        <FunnelIcon size={16} weight="fill" color={COLOR_BASE_WHITE} />
        <Text style={styles.filtersText}>FILTERS</Text>
      </Pressable>
    )}
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 40 },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 38,
    paddingLeft: 8,
    borderWidth: 1,
    borderColor: COLOR_GREY_500,
    borderRadius: 4,
    backgroundColor: COLOR_GREY_100,
  },
  field: { flex: 1, marginTop: 0, marginBottom: 0 },
  text: { height: 36, borderWidth: 0, backgroundColor: COLOR_GREY_100, fontSize: 14 },
  filters: {
    width: 44,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderRadius: 5,
    backgroundColor: COLOR_BLACK_800,
  },
  pressed: { opacity: 0.6 },
  filtersText: { color: COLOR_BASE_WHITE, fontSize: 6, fontWeight: '500' },
});
