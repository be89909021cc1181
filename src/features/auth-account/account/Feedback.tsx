import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';

export const Feedback = () => (
  <View style={styles.page}>
    <Text size="large">Leave Feedback</Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', padding: 24 },
});
