import { StyleSheet } from 'react-native';
import { EmptyNote } from '@/components/EmptyNote';
import { LongList } from '@/components/lists/LongList';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useRequest } from '@/core/requests/useRequest';
import { getFitnessCategories } from '../api/fitness';
import type { FitnessVideoRecord } from '../records';
import { CategoryCard } from './CategoryCard';
import { ClassCard, thumbnailOf } from './ClassCard';
import { FITNESS_FILTER_CATEGORY_OPTIONS } from './filters';
import { HorizontalSection } from './HorizontalSection';

/** Classes to follow at home, by category. */
export function FitnessHomePage({ navigation }: ScreenProps<'APP_FITNESS_HOME'>) {
  const { data: categories, error, reload } = useRequest(getFitnessCategories, ['fitness']);

  const openCategory = (id: number) => {
    const option = FITNESS_FILTER_CATEGORY_OPTIONS.find(({ value }) => value === String(id));
    if (!option) return;
    navigation.navigate(SCREEN_NAMES.APP_FITNESS_CATEGORY, {
      categoryId: option.value,
      categoryName: option.label,
    });
  };
  const openClass = (id: FitnessVideoRecord['id']) =>
    navigation.navigate(SCREEN_NAMES.APP_FITNESS_WORKOUT, { id });

  if (!categories && error) {
    return <LoadFailure error="Error getting fitness categories" onRetry={reload} />;
  }
  if (!categories) return <Loading isSmall />;
  return (
    <LongList
      data={categories}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item: { id, name, items } }) => (
        <HorizontalSection
          title={name}
          items={items ?? []}
          renderItem={(video) => <ClassCard data={video} onPress={openClass} />}
          onViewAllPress={() => openCategory(id)}
        />
      )}
      ListHeaderComponent={
        categories.length > 0 ? (
          <HorizontalSection
            title="Categories"
            items={categories}
            renderItem={({ id, name, items }) => (
              <CategoryCard
                id={id}
                title={name}
                image={thumbnailOf(items?.at(0))}
                onPress={openCategory}
              />
            )}
          />
        ) : undefined
      }
      ListEmptyComponent={<EmptyNote title="There are no classes yet." />}
      contentContainerStyle={styles.sections}
    />
  );
}

const styles = StyleSheet.create({ sections: { gap: 12, paddingVertical: 12 } });
