import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_GREY_500 } from '@/components/theme/tokens';

type Props = { label: string; value: string; isBold?: boolean };

/** One line of a sum, ruled off from the next. */
export const Total = ({ label, value, isBold = false }: Props) => (
  <View style={styles.total}>
    <Text size="large" style={isBold && styles.bold}>
      {label}
    </Text>
    <Text size="large" style={isBold && styles.bold}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  total: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 10,
    borderTopWidth: 1,
    borderTopColor: COLOR_GREY_500,
  },
  bold: { fontWeight: 'bold' },
});
