import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { Inbox } from './Inbox';

type Props = { inboxName: string; number: string; onPress: () => void };

/** The inbox on show, and the way to the others. */
export const InboxSelection = ({ inboxName, number, onPress }: Props) => (
  <View style={styles.row}>
    <Inbox inboxName={inboxName} number={number} />
    <Touchable onPress={onPress} style={styles.button}>
      <Text>Select inbox</Text>
      <CaretRightIcon size={16} color={COLOR_BLACK_800} />
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 12,
    paddingHorizontal: 12,
    paddingTop: 8,
  },
  button: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
});
