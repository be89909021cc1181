import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, ROW_LINE, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';

type Props = {
  title: string;
  displayValue: string;
  showSeparator: boolean;
  onPress: () => void;
};

/** One of the filters, with what is chosen. */
export const FilterItem = ({ title, displayValue, showSeparator, onPress }: Props) => (
  <Touchable onPress={onPress} style={[styles.row, showSeparator && ROW_LINE]}>
    <View style={styles.texts}>
      <Text size="large" style={styles.title}>
        {title}
      </Text>
      {displayValue !== '' && (
        <Text size="body" numberOfLines={1}>
          {displayValue}
        </Text>
      )}
    </View>
    <Text size="body" style={styles.select}>
      Select
    </Text>
    <CaretRightIcon size={16} color={COLOR_BLACK_500} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 64, paddingVertical: SPACE.small },
  texts: { flex: 1 },
  title: { fontWeight: 'bold' },
  select: { marginRight: SPACE.tiny, color: COLOR_BLACK_500 },
});
