import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800 } from '@/components/theme/tokens';
import { Inbox } from './Inbox';

type Props = { inboxName: string; number: string; onPress: () => void };

/** The inbox on show, and the way to the others. */
export const InboxSelection = ({ inboxName, number, onPress }: Props) => (
  <View style={styles.row}>
    <Inbox inboxName={inboxName} number={number} />
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Text>Select inbox</Text>
      <CaretRightIcon size={16} color={COLOR_BLACK_800} />
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingTop: 8,
  },
  button: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  pressed: { opacity: 0.6 },
});
