import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { OptionRow } from '@/components/lists/OptionRow';
import { useAppSelector } from '@/core/store';
import type { GroupRecord } from '../records';
import { selectGroups } from '../state/groups';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  selectedGroups: GroupRecord[];
  /** Gets the whole choice after each change. */
  setSelectedGroups: (groups: GroupRecord[]) => void;
  isMultiselect?: boolean;
};

/** Picks one of the building's groups, or several. */
export function GroupsFilterBottomSheet({
  isVisible,
  onClose,
  selectedGroups,
  setSelectedGroups,
  isMultiselect = false,
}: Props) {
  const groups = useAppSelector(selectGroups);
  const isPicked = (id: number) => selectedGroups.some((one) => one.id === id);

  const toggle = (group: GroupRecord) => {
    if (!isMultiselect) return setSelectedGroups([group]);
    const others = selectedGroups.filter(({ id }) => id !== group.id);
    setSelectedGroups(isPicked(group.id) ? others : [...others, group]);
  };

  return (
    <DialogCard
      title="Select Groups"
      isSheet
      hasScrollableContent
      isVisible={isVisible}
      onClose={onClose}
    >
      <ScrollView style={styles.list}>
        {groups.map((group) => (
          <OptionRow
            key={group.id}
            kind={isMultiselect ? 'checkbox' : 'radio'}
            text={group.name}
            isChosen={isPicked(group.id)}
            onPress={() => toggle(group)}
          />
        ))}
      </ScrollView>
      <Button size="large" onPress={onClose}>
        Save
      </Button>
    </DialogCard>
  );
}

const styles = StyleSheet.create({ list: { flexShrink: 1, marginVertical: 12 } });
