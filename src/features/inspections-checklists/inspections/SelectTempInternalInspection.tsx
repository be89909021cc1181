import { ListChecksIcon } from 'phosphor-react-native/src/icons/ListChecks';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '@/components/lists/PagedList';
import { Text } from '@/components/Text';
import { BORDER, COLOR_PRIMARY, RADIUS, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { selectBuildingData } from '@/core/building/state';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { usePagedList } from '@/core/requests/usePagedList';
import { selectUserData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getRequestBuildings } from '@/features/maintenance-requests/data/buildings';
import type { Id } from '../records';
import { getInspectionTemplates } from './api';
import { ChoiceField } from './ChoiceField';
import type { CreationOption } from './CreateInspectionModal';
import { SelectModal } from './SelectModal';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    SelectTempInternalInspection: { option: CreationOption };
  }
}

const PAGE = 15;

/** A new inspection begins with a building and one of its templates. */
export function SelectTempInternalInspection({
  navigation,
  route: {
    params: { option },
  },
}: ScreenProps<'SelectTempInternalInspection'>) {
  const own = useAppSelector(selectBuildingData).name;
  // Of the only one, the person's record may hold the id alone.
  const buildings = getRequestBuildings(useAppSelector(selectUserData)).map(({ id, name }) => ({
    id,
    name: name || own,
  }));
  const [buildingId, setBuildingId] = useState<Id | null>(null);
  const [isChoosing, setIsChoosing] = useState(false);

  const list = usePagedList(
    async (page) => {
      // Each page is longer than the one before, and what it repeats is left out.
      const limit = PAGE * (page + 1);
      const { data } = await getInspectionTemplates([buildingId!], PAGE * page, limit);
      return { items: data.data, isLast: data.data.length < limit };
    },
    buildingId === null ? null : ['inspectionTemplates', buildingId],
  );

  return (
    <>
      <PagedList
        list={list}
        emptyText="No templates available"
        // Nothing has been asked for yet.
        empty={buildingId === null ? <></> : undefined}
        ListHeaderComponent={
          <View style={styles.head}>
            <ChoiceField
              label="Select Building"
              icon="caret"
              value={buildings.find(({ id }) => id === buildingId)?.name ?? ''}
              placeholder="-"
              onPress={() => setIsChoosing(true)}
            />
            {list.items.length > 0 && (
              <Text size="large" accessibilityRole="header" style={styles.heading}>
                Choose template
              </Text>
            )}
          </View>
        }
        renderItem={(template) => (
          <Touchable
            onPress={() =>
              navigation.navigate(SCREEN_NAMES.APP_SCHEDULE_INTERNAL_INSPECTION, {
                option,
                template,
              })
            }
            style={styles.card}
          >
            <ListChecksIcon size={24} color={COLOR_PRIMARY} />
            <Text size="large" style={styles.name}>
              {template.name}
            </Text>
          </Touchable>
        )}
        contentContainerStyle={styles.content}
      />
      <SelectModal
        type="list"
        title="Select Building"
        data={
          isChoosing ? buildings.map(({ id, name }) => ({ value: id, label: name })) : undefined
        }
        selectOption={(id) => {
          setIsChoosing(false);
          setBuildingId(id as Id);
        }}
        onCloseModal={() => setIsChoosing(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { padding: SPACE.large },
  head: { gap: SPACE.large, marginBottom: SPACE.medium },
  heading: { fontWeight: '600' },
  card: {
    ...BORDER,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.medium,
    minHeight: 56,
    marginBottom: SPACE.small,
    padding: SPACE.medium,
    borderRadius: RADIUS.medium,
  },
  name: { flex: 1 },
});
