import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { COLOR_BLACK_500, ROW_LINE, SPACE } from '../theme/tokens';
import { Touchable } from '../Touchable';

type Props = {
  title: string;
  /** What is chosen; empty for nothing. */
  value: string;
  /** The last row may do without a line below it. */
  hasLine?: boolean;
  onPress: () => void;
};

/** One of the filters of a page, with what is chosen. It leads to the choices. */
export const FilterRow = ({ title, value, hasLine = true, onPress }: Props) => (
  <Touchable onPress={onPress} style={[styles.row, hasLine && ROW_LINE]}>
    <View style={styles.texts}>
      <Text size="large" style={styles.title}>
        {title}
      </Text>
      {value !== '' && <Text>{value}</Text>}
    </View>
    <Text style={styles.select}>Select</Text>
    <CaretRightIcon size={16} color={COLOR_BLACK_500} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.tiny,
    minHeight: 64,
    paddingVertical: SPACE.small,
  },
  texts: { flex: 1, marginRight: SPACE.tiny },
  title: { fontWeight: 'bold' },
  select: { color: COLOR_BLACK_500 },
});
