import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800, RADIUS } from '@/components/theme/tokens';

/** For buildings that could bring packages to the door, and don't at present. */
export const OffPage = () => (
  <View style={styles.page}>
    <Text size="title" style={styles.off}>
      OFF
    </Text>
    <Text size="large" style={styles.text}>
      “Door to Door” delivery mode is off
    </Text>
    <Text style={styles.text}>Contact account manager to get more details</Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  off: {
    paddingVertical: 8,
    paddingHorizontal: 24,
    borderWidth: 2,
    borderColor: COLOR_BLACK_800,
    borderRadius: RADIUS.medium,
    fontWeight: 'bold',
  },
  text: { textAlign: 'center' },
});
