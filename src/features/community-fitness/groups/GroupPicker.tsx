import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800, COLOR_GREY_300, COLOR_GREY_600 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { GroupsFilterBottomSheet } from './GroupsFilterBottomSheet';
import { useGroups } from './useGroups';

type Props = {
  selectedGroupIds: number[];
  /** Absent while a post is changed: it stays in its group. */
  onChange?: (groupIds: number[]) => void;
};

const SHOWN = 2;

/** The groups that a manager's post is for. */
export function GroupPicker({ selectedGroupIds, onChange }: Props) {
  const { groups } = useGroups();
  const [isOpen, setIsOpen] = useState(false);
  const picked = selectedGroupIds.flatMap((id) => groups.find((group) => group.id === id) ?? []);
  const more = picked.length - SHOWN;
  if (!onChange && picked.length === 0) return null;

  return (
    <>
      <Touchable disabled={!onChange} onPress={() => setIsOpen(true)} style={styles.row}>
        <View style={styles.choice}>
          <Text>{picked.length > 0 ? 'Group' : 'Select Groups'}</Text>
          {picked.length > 0 && (
            <View style={styles.chips}>
              {picked.slice(0, SHOWN).map(({ id, name }) => (
                <Text key={id} numberOfLines={1} style={styles.chip}>
                  {name}
                </Text>
              ))}
              {more > 0 && <Text style={styles.chip}>+{more}</Text>}
            </View>
          )}
        </View>
        {onChange && (
          <>
            <Text>Add Group</Text>
            <CaretRightIcon size={16} color={COLOR_BLACK_800} />
          </>
        )}
      </Touchable>
      <GroupsFilterBottomSheet
        isMultiselect
        isVisible={isOpen}
        onClose={() => setIsOpen(false)}
        selectedGroups={picked}
        setSelectedGroups={(chosen) => onChange?.(chosen.map(({ id }) => id))}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 56,
    marginBottom: 12,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_GREY_600,
  },
  choice: { flex: 1, gap: 4 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: {
    maxWidth: '100%',
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: COLOR_GREY_300,
  },
});
