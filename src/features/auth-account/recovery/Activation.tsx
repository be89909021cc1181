import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800 } from '@/components/theme/tokens';

/** Activation links are handled when the app opens them; this screen only holds their place. */
export const Activation = () => (
  <View style={styles.screen}>
    <Text style={styles.text}>Activation</Text>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { color: COLOR_BLACK_800, fontSize: 16 },
});
