import { MagnifyingGlassIcon } from 'phosphor-react-native/src/icons/MagnifyingGlass';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActiveFilters } from '@/components/filters/ActiveFilters';
import { LongList } from '@/components/lists/LongList';
import { SearchField } from '@/components/lists/SearchField';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useRequest } from '@/core/requests/useRequest';
import { getFitnessCategory } from '../api/fitness';
import type { FitnessVideoRecord } from '../records';
import { ClassCard } from './ClassCard';
import { FilterPage } from './FilterPage';
import {
  FILTER_KINDS,
  getFitnessFilterTitleFromType,
  INITIAL_FILTERS,
  labelsOf,
  parseFitnessFiltersToCategoryParams,
  type FilterKind,
  type FitnessFilters,
} from './filters';
import { HorizontalLine } from './HorizontalLine';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_FITNESS_CATEGORY: { categoryId: string; categoryName: string };
  }
}

/** The page's own category stays. */
const FIXED: FilterKind[] = ['category'];

/** The classes of one category, to search and to filter. */
export function FitnessCategoryPage({ navigation, route }: ScreenProps<'APP_FITNESS_CATEGORY'>) {
  const { categoryId, categoryName } = route.params;
  const all = { ...INITIAL_FILTERS, category: [{ label: categoryName, value: categoryId }] };
  const [filters, setFilters] = useState<FitnessFilters>(all);
  const [search, setSearch] = useState('');
  const [isFiltering, setIsFiltering] = useState(false);

  const params = parseFitnessFiltersToCategoryParams(search, filters);
  const {
    data,
    error: failure,
    isLoading,
    reload,
  } = useRequest(
    () => getFitnessCategory(categoryId, params),
    ['fitness/category', categoryId, params],
  );
  // What every failure without a text of its own says.
  const error = failure.replace(/^Something went wrong\.?$/, 'Error fetching classes');
  /** What was found last stays until the next search has ended. */
  const [classes, setClasses] = useState<FitnessVideoRecord[]>([]);
  if (data && data !== classes) setClasses(data);
  const isOld = classes.length > 0 && !data;

  const active = FILTER_KINDS.filter((kind) => filters[kind].length > 0);
  const apply = (next: FitnessFilters) => {
    setIsFiltering(false);
    setFilters(next);
  };

  return (
    <View style={styles.page}>
      <LongList
        data={classes}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <ClassCard
            data={item}
            onPress={(id) => navigation.navigate(SCREEN_NAMES.APP_FITNESS_WORKOUT, { id })}
            verticalViewStyle={styles.card}
          />
        )}
        ListHeaderComponent={
          <View style={styles.head}>
            <SearchField
              placeholder="Search by title"
              onSearch={setSearch}
              showFilters
              handleFilterPress={() => setIsFiltering(true)}
            />
            <ActiveFilters
              filters={active.map((kind) => ({
                label: getFitnessFilterTitleFromType(kind),
                text: labelsOf(filters, kind),
              }))}
              onClear={active.some((kind) => !FIXED.includes(kind)) ? () => apply(all) : undefined}
            />
            <HorizontalLine />
            {isOld && error ? <LoadFailure error={error} onRetry={reload} /> : null}
          </View>
        }
        ListEmptyComponent={
          error ? (
            <LoadFailure error={error} onRetry={reload} />
          ) : isLoading ? (
            <Loading isSmall />
          ) : (
            <NothingFound />
          )
        }
        ListFooterComponent={isOld && isLoading ? <Loading isSmall /> : undefined}
        style={styles.page}
        contentContainerStyle={styles.content}
      />
      <FilterPage
        isVisible={isFiltering}
        initialFilters={filters}
        onClose={() => setIsFiltering(false)}
        onClearFilter={() => apply(all)}
        onApplyFilter={apply}
        hideFilters={FIXED}
      />
    </View>
  );
}

const NothingFound = () => (
  <View style={styles.empty}>
    <MagnifyingGlassIcon size={32} weight="thin" color={COLOR_BLACK_500} />
    <Text style={styles.emptyText}>No workouts found. Try a different search.</Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, gap: 12, padding: 16 },
  head: { gap: 12 },
  card: { width: '100%' },
  empty: { alignItems: 'center', gap: 8, padding: 32 },
  emptyText: { color: COLOR_BLACK_500, textAlign: 'center' },
});
