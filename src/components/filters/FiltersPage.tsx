/*
 * Shows one section for each known filter it was given, lets the user change the choices in sheets
 * and through chips, and hands the result back on "Apply". The page works on its own copy of the
 * filters; `openKey` says which sheet is mounted above it. A section sets that key, the sheet
 * reports a choice, and the choice is merged into the copy, from which the chips are drawn anew.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { Button } from '../Button';
import { ScrollViewFooter } from '../forms/ScrollViewFooter';
import { Text } from '../Text';
import { filterPageStyles as styles } from './filterPageStyles';
import { FilterSection } from './FilterSection';
import {
  FILTER_SECTIONS,
  isFilterKey,
  valuesOf,
  without,
  type AdditionalFilterItems,
  type FilterKey,
  type ListFilters,
} from './listFilters';
import { ListFiltersMultiSelect } from './ListFiltersMultiSelect';
import { ListFiltersSingleSelect } from './ListFiltersSingleSelect';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_FILTERS: {
      /** The filters to offer, in this order, as they are now. */
      filters?: ListFilters;
      /**
       * A list left out counts as empty, so its sheet has nothing to offer.
       */
      additionalFilterItems?: Partial<AdditionalFilterItems>;
      /** Gets the filters on "Apply"; any other way back changes nothing. */
      onGoBack?: (filters: ListFilters) => void;
    };
  }
}

/** Asks how a list should be filtered. */
export function FiltersPage({ navigation, route }: ScreenProps<'APP_FILTERS'>) {
  // Without params there are no filters, and the page shows no sections.
  const { filters: given = {}, additionalFilterItems, onGoBack } = route.params ?? {};
  // `given` is read on the first render alone, so later edits stay here until they are applied.
  const [filters, setFilters] = useState(given);
  // One key at most, so two sheets are never open together.
  const [openKey, setOpenKey] = useState<FilterKey | null>(null);

  const close = () => setOpenKey(null);
  // Takes just the changed key and keeps the others: carrier "ups" merged into residents A and C
  // leaves both residents chosen.
  const choose = (choice: ListFilters) => {
    setFilters({ ...filters, ...choice });
    close();
  };
  const apply = () => {
    onGoBack?.(filters);
    navigation.goBack();
  };

  // What both kinds of sheet need, looked up by key.
  const chooserOf = (key: FilterKey) => ({
    title: FILTER_SECTIONS[key].chooserTitle,
    items: FILTER_SECTIONS[key].optionsOf(additionalFilterItems),
    onClose: close,
  });

  return (
    <View style={styles.screen}>
      <ScrollView style={styles.content}>
        <Text size="title" accessibilityRole="header" style={styles.title}>
          Filter by
        </Text>
        {Object.keys(given)
          .filter(isFilterKey)
          .map((key) => {
            // The sections follow `given`, not the edited copy, so removing a chip can't make its
            // section vanish.
            const { heading, button, optionsOf } = FILTER_SECTIONS[key];
            // These turn stored values into chip labels; a value without a matching option gets an
            // undefined label.
            const options = optionsOf(additionalFilterItems);
            return (
              <FilterSection
                key={key}
                heading={heading}
                button={button}
                chips={valuesOf(filters, key).map((value) => ({
                  value,
                  label: options.find((option) => option.value === value)?.label,
                }))}
                onOpen={() => setOpenKey(key)}
                onRemove={(value) => setFilters(without(filters, key, value))}
              />
            );
          })}
      </ScrollView>
      <ScrollViewFooter>
        <Button size="medium" onPress={apply}>
          Apply
        </Button>
      </ScrollViewFooter>
      {openKey === 'residents' && (
        <ListFiltersMultiSelect
          {...chooserOf(openKey)}
          selectedItems={filters.residents}
          onConfirm={(residents) => choose({ residents })}
        />
      )}
      {openKey && openKey !== 'residents' && (
        <ListFiltersSingleSelect
          {...chooserOf(openKey)}
          onSelect={({ value }) => choose({ [openKey]: value })}
        />
      )}
    </View>
  );
}
