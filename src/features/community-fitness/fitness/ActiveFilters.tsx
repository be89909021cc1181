import { StyleSheet, View } from 'react-native';
import { Link } from '@/components/Link';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_800 } from '@/components/theme/tokens';
import {
  FILTER_KINDS,
  getFitnessFilterTitleFromType,
  type FilterKind,
  type FitnessFilters,
} from './filters';

type Props = {
  filters: FitnessFilters;
  onClear: () => void;
  /** Kinds that can't be cleared. */
  hideFilters: FilterKind[];
};

/** What a list of classes is narrowed to. */
export function ActiveFilters({ filters, onClear, hideFilters }: Props) {
  const active = FILTER_KINDS.filter((kind) => filters[kind].length > 0);
  if (active.length === 0) return null;
  return (
    <View style={styles.strip}>
      <Text size="caption">Active filters:</Text>
      <View style={styles.pills}>
        {active.map((kind) => (
          <View key={kind} style={styles.pill}>
            <Text size="caption" style={styles.kind}>
              {getFitnessFilterTitleFromType(kind)}:{' '}
            </Text>
            <Text size="caption" style={styles.labels}>
              {labelsOf(filters, kind)}
            </Text>
          </View>
        ))}
      </View>
      {active.some((kind) => !hideFilters.includes(kind)) && (
        <Link textStyle={styles.clear} onPress={onClear}>
          Clear All
        </Link>
      )}
    </View>
  );
}

export const labelsOf = (filters: FitnessFilters, kind: FilterKind) =>
  filters[kind].map(({ label }) => label).join(', ');

const styles = StyleSheet.create({
  strip: { gap: 8 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  pill: {
    flexDirection: 'row',
    maxWidth: '100%',
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: COLOR_BASE_WHITE,
  },
  kind: { fontWeight: '600' },
  labels: { flexShrink: 1 },
  clear: { color: COLOR_BLACK_800 },
});
