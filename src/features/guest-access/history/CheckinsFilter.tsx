import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { InfoModal } from '@/components/dialogs/InfoModal';
import { FilterRow } from '@/components/filters/FilterRow';
import { FormPage } from '@/components/forms/FormPage';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { useZone } from '@/core/building/state';
import { leave, type ScreenProps } from '@/core/navigation';
import { useToday } from '@/core/time/clock';
import {
  problemOf,
  textOf,
  useInitialFilters,
  withEnd,
  type CheckinsFilters,
} from '../data/checkinsFilters';
import { FilterBottomSheet } from './FilterBottomSheet';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    CheckinFilters: { filters?: CheckinsFilters; onGoBack?: (filters: CheckinsFilters) => void };
  }
}

const ROWS: [keyof CheckinsFilters, string][] = [
  ['startDate', 'Start date'],
  ['startTime', 'Start time'],
  ['endDate', 'End date'],
  ['endTime', 'End time'],
];

/** From when until when the history shows check-ins. */
export function CheckinsFilter({ route, navigation }: ScreenProps<'CheckinFilters'>) {
  const { filters: given, onGoBack } = route.params;
  const initialFilters = useInitialFilters();
  const [filters, setFilters] = useState(given ?? initialFilters);
  const [activeKey, setActiveKey] = useState<keyof CheckinsFilters>();
  const [problem, setProblem] = useState('');
  const today = useToday(useZone());

  const choose = (key: keyof CheckinsFilters, value: string) => {
    const next = { ...filters, [key]: value };
    const found = key.endsWith('Time') ? problemOf(withEnd(next, today), key) : '';
    setProblem(found);
    if (found) return;
    setFilters(next);
    setActiveKey(undefined);
  };
  const apply = () => {
    // A new day keeps the times, and may turn them round.
    const found = problemOf(withEnd(filters, today), 'endTime');
    setProblem(found);
    if (found) return;
    onGoBack?.(filters);
    leave(navigation);
  };

  return (
    <FormPage
      footerStyle={styles.footer}
      footer={
        <>
          <Button transparent size="large" onPress={() => setFilters(initialFilters)}>
            Clear Filter
          </Button>
          <Button size="large" onPress={apply}>
            Apply
          </Button>
        </>
      }
    >
      <Text size="title" accessibilityRole="header">
        Filter by
      </Text>
      {ROWS.map(([key, title], index) => (
        <FilterRow
          key={key}
          title={title}
          value={textOf(filters, key)}
          hasLine={index < ROWS.length - 1}
          onPress={() => setActiveKey(key)}
        />
      ))}
      <FilterBottomSheet
        activeKey={activeKey}
        filters={withEnd(filters, today)}
        onClose={() => setActiveKey(undefined)}
        onConfirm={choose}
      />
      <InfoModal
        isVisible={problem !== ''}
        bodyText="Invalid Time"
        description={problem}
        onPress={() => setProblem('')}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  footer: { gap: SPACE.small, boxShadow: 'none', backgroundColor: 'transparent' },
});
