import { StyleSheet, View } from 'react-native';
import { Checkmark } from '../icons/pictures/Checkmark';
import { Text } from '../Text';
import { COLOR_GREEN_600, COLOR_GREY_500, RADIUS } from '../theme/tokens';

/** One rule for a new password, ticked once it is met. */
export const PasswordChecker = ({ item }: { item: { name: string; value: boolean } }) => (
  <View accessible aria-checked={item.value} accessibilityRole="checkbox" style={styles.row}>
    <View style={styles.circle}>
      {item.value && <Checkmark width={10} height={8} fill={COLOR_GREEN_600} />}
    </View>
    <Text size="caption" style={item.value && styles.met}>
      {item.name}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  circle: {
    width: 14,
    height: 14,
    borderRadius: RADIUS.round,
    borderWidth: 1,
    borderColor: COLOR_GREY_500,
    marginRight: 4,
    alignItems: 'center',
    justifyContent: 'center',
  },
  met: { color: COLOR_GREEN_600 },
});
