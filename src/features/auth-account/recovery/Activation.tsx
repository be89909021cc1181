import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';

/** Activation links are handled when the app opens them; this screen only holds their place. */
export const Activation = () => (
  <View style={styles.screen}>
    <Text size="large">Activation</Text>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
