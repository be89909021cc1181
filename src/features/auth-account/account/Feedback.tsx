import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800 } from '@/components/theme/tokens';

export const Feedback = () => (
  <View style={styles.page}>
    <Text style={styles.text}>Leave Feedback</Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', padding: 24 },
  text: { color: COLOR_BLACK_800, fontSize: 16 },
});
