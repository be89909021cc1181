import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_200, COLOR_GREY_200, COLOR_GREY_600, RADIUS } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';

type Props = { label: string; value: string | 0; onPress: () => void };

/** Opens the choice of a date. */
export const DateField = ({ label, value, onPress }: Props) => (
  <View style={styles.part}>
    <Text size="large" style={styles.label}>
      {label}
    </Text>
    <Touchable
      accessibilityLabel={`${label}: ${value || 'MM/DD/YYYY'}`}
      onPress={onPress}
      style={styles.field}
    >
      <Text size="large" style={!value && styles.placeholder}>
        {value || 'MM/DD/YYYY'}
      </Text>
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  part: { gap: 8 },
  label: { fontWeight: 'bold' },
  field: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: COLOR_GREY_600,
    borderRadius: RADIUS.small,
    backgroundColor: COLOR_GREY_200,
  },
  placeholder: { color: COLOR_BLACK_200 },
});
