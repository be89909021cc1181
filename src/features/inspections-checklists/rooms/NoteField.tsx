import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Input } from '@/components/forms/Input';
import { SPACE } from '@/components/theme/tokens';
import type { ChangeItem, ItemState } from './ItemPhotos';
import { MAX_NOTE } from './rooms';

type Props = Pick<ItemState, 'item'> & {
  change: ChangeItem;
  placeholder: string;
  /** Stands at the end of the field. */
  children?: ReactNode;
};

/** What somebody has to say about an item. */
export const NoteField = ({ item, change, placeholder, children }: Props) => (
  <View style={styles.row}>
    <Input
      accessibilityLabel={`Note on ${item.name}`}
      value={item.notes ?? ''}
      onChangeText={(notes) => change((now) => ({ item: { ...now.item, notes } }))}
      placeholder={placeholder}
      maxLength={MAX_NOTE}
      returnKeyType="done"
      containerStyle={styles.field}
    />
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.small },
  field: { flex: 1, marginTop: 0, marginBottom: 0 },
});
