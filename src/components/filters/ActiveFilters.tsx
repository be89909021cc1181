import { StyleSheet, View } from 'react-native';
import { Link } from '../Link';
import { Text } from '../Text';
import { BORDER, COLOR_BASE_WHITE, COLOR_PRIMARY, RADIUS, SPACE } from '../theme/tokens';

type Props = {
  filters: { label: string; text: string }[];
  /** Absent where nothing can be cleared. */
  onClear?: () => void;
};

/** What a list is narrowed to. */
export const ActiveFilters = ({ filters, onClear }: Props) =>
  filters.length > 0 && (
    <View style={styles.strip}>
      <Text>Active filters:</Text>
      <View style={styles.pills}>
        {filters.map(({ label, text }) => (
          <Text key={label} size="caption" style={styles.pill}>
            <Text size="caption" style={styles.label}>
              {label}:
            </Text>{' '}
            {text}
          </Text>
        ))}
      </View>
      {onClear && (
        <Link textStyle={styles.clear} onPress={onClear}>
          Clear All
        </Link>
      )}
    </View>
  );

const styles = StyleSheet.create({
  strip: { alignItems: 'flex-start', gap: SPACE.small },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.small },
  pill: {
    maxWidth: '100%',
    paddingVertical: SPACE.tiny,
    paddingHorizontal: SPACE.medium,
    ...BORDER,
    borderRadius: RADIUS.large,
    overflow: 'hidden',
    backgroundColor: COLOR_BASE_WHITE,
  },
  label: { fontWeight: '600' },
  clear: { color: COLOR_PRIMARY },
});
