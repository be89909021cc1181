import { StyleSheet } from 'react-native';
import { OptionRow } from '@/components/lists/OptionRow';
import { ScrollView } from '@/components/ScrollView';
import type { MaintenanceFilter } from '../records';
import { FilterPage } from './FilterPage';
import { useFilterPage } from './useFilterPage';
import { useMarks } from './useMarks';

type Props<Value> = {
  title: string;
  options: { value: Value; label: string }[];
  chosenIn: (filter: MaintenanceFilter) => Value[] | undefined;
  toFilter: (chosen: Value[]) => Partial<MaintenanceFilter>;
  markColor?: string;
};

/** A page of the filter that offers a short list. */
export function ChoiceFilter<Value extends string | number>({
  title,
  options,
  chosenIn,
  toFilter,
  markColor,
}: Props<Value>) {
  const { filter, change, clear, keep } = useFilterPage();
  const { marked, isMarked, toggle } = useMarks(chosenIn(filter));

  const save = () => {
    change(toFilter(marked));
    keep();
  };

  return (
    <FilterPage title={title} onClear={clear} isDisabled={marked.length === 0} onAction={save}>
      <ScrollView style={styles.list} contentContainerStyle={styles.rows}>
        {options.map(({ value, label }) => (
          <OptionRow
            kind="checkbox"
            key={value}
            text={label}
            isChosen={isMarked(value)}
            markColor={markColor}
            onPress={() => toggle(value)}
          />
        ))}
      </ScrollView>
    </FilterPage>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 }, rows: { paddingHorizontal: 16 } });
