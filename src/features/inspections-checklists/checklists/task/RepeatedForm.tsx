import { PencilSimpleIcon } from 'phosphor-react-native/src/icons/PencilSimple';
import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import { TrashIcon } from 'phosphor-react-native/src/icons/Trash';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { COLOR_PRIMARY, COLOR_RED_500, ROW_LINE, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import type { TaskInput } from '../../records';
import { countEntries } from './answers';

export type EntryActions = {
  add: () => void;
  remove: (entry: number) => void;
  edit: (entry: number) => void;
};

/** A form that is filled in several times, such as once for each pet. */
export function RepeatedForm({ form, add, remove, edit }: EntryActions & { form: TaskInput }) {
  const { taskLabel, isRequired, formMaxEntries = 0, formActionLabel } = form;
  const count = countEntries(form);
  return (
    <View style={styles.form}>
      <View style={styles.heading}>
        <Text size="large" style={styles.label}>
          {taskLabel}
          {isRequired && '*'}
        </Text>
        <Text size="large">
          {count}/{formMaxEntries}
        </Text>
      </View>
      {Array.from({ length: count }, (_, entry) => {
        const name = `${taskLabel} ${entry + 1}`;
        return (
          <View key={entry} style={styles.row}>
            <Text size="large" style={styles.name}>
              {name}
            </Text>
            <Touchable
              accessibilityLabel={`Edit ${name}`}
              onPress={() => edit(entry)}
              style={styles.icon}
            >
              <PencilSimpleIcon size={22} color={COLOR_PRIMARY} />
            </Touchable>
            <Touchable
              // With one less, the next one's takes its place, and is another one.
              key={count}
              accessibilityLabel={`Remove ${name}`}
              onPress={() => remove(entry)}
              style={styles.icon}
            >
              <TrashIcon size={22} color={COLOR_RED_500} />
            </Touchable>
          </View>
        );
      })}
      {count < formMaxEntries && (
        <Button light size="medium" onPress={add} style={styles.add}>
          <PlusIcon size={18} color={COLOR_PRIMARY} />
          {formActionLabel}
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: SPACE.small },
  heading: { flexDirection: 'row', justifyContent: 'space-between', gap: SPACE.medium },
  label: { flex: 1, fontWeight: '500' },
  row: { ...ROW_LINE, flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
  icon: { width: 44, height: 48, alignItems: 'center', justifyContent: 'center' },
  add: { gap: SPACE.small },
});
