import { StyleSheet, View } from 'react-native';
import { Link } from '@/components/Link';
import { Text } from '@/components/Text';
import { COLOR_GREY_300, COLOR_PRIMARY, RADIUS, SPACE } from '@/components/theme/tokens';
import { textOf, type CheckinsFilters } from '../data/checkinsFilters';

const LABELS = {
  startDate: 'Start Date',
  endDate: 'End Date',
  startTime: 'Start Time',
  endTime: 'End Time',
};

type Props = { filters: CheckinsFilters; onClear: () => void };

/** Which check-ins the history shows. */
export const ActiveFilters = ({ filters, onClear }: Props) => (
  <View style={styles.block}>
    <Text size="body">Active filters:</Text>
    <View style={styles.chips}>
      {(Object.keys(LABELS) as (keyof CheckinsFilters)[]).map((key) => (
        <Text key={key} size="caption" style={styles.chip}>
          {LABELS[key]}: {textOf(filters, key)}
        </Text>
      ))}
    </View>
    <Link onPress={onClear} textStyle={styles.clear}>
      Clear All
    </Link>
  </View>
);

const styles = StyleSheet.create({
  block: { alignItems: 'flex-start', gap: SPACE.small },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.small },
  clear: { color: COLOR_PRIMARY },
  chip: {
    paddingVertical: SPACE.tiny,
    paddingHorizontal: SPACE.medium,
    borderRadius: RADIUS.large,
    overflow: 'hidden',
    backgroundColor: COLOR_GREY_300,
  },
});
