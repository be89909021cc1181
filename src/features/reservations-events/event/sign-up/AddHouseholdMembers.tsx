import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { MultiChoiceList } from '@/components/pickers/MultiChoiceList';
import { COLOR_BLUE_200, COLOR_BLUE_700 } from '@/components/theme/tokens';
import { nameOf } from '@/core/utils/text';
import type { Party } from './useParty';

/** Who of the household comes along. */
export function AddHouseholdMembers({ party }: { party: Party }) {
  const { householdMembers, householdMemberIds, setHouseholdMemberIds } = party;
  const [isOpen, setIsOpen] = useState(false);
  if (householdMembers.length === 0) return null;

  const options = householdMembers.map(({ id, user }) => ({
    id,
    value: id,
    label: nameOf(user) || '-',
  }));
  return (
    <>
      <Button
        size="medium"
        aria-expanded={isOpen}
        style={styles.button}
        placeholderStyle={styles.label}
        onPress={() => setIsOpen(!isOpen)}
      >
        Add Household Members
      </Button>
      {isOpen && (
        <ScrollView nestedScrollEnabled style={styles.list}>
          <MultiChoiceList
            multiselect
            data={options}
            selectedOptions={options.filter(({ id }) => householdMemberIds.includes(id))}
            onSelectCallback={(chosen) => setHouseholdMemberIds(chosen.map(({ id }) => id))}
            styleOption={styles.option}
          />
        </ScrollView>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  button: { backgroundColor: COLOR_BLUE_200 },
  label: { fontSize: 16, color: COLOR_BLUE_700 },
  list: { flexGrow: 0, maxHeight: 120 },
  option: { minHeight: 44, marginBottom: 0, borderWidth: 0 },
});
