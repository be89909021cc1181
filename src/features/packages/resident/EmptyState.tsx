import { Image, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import box from '@/Resources/Img/empty.png';

export const EmptyState = () => (
  <View style={styles.place}>
    <Image source={box} resizeMode="contain" style={styles.picture} />
    <Text size="large" style={styles.text}>
      You don&apos;t have any packages yet
    </Text>
  </View>
);

const styles = StyleSheet.create({
  place: { alignItems: 'center', gap: 16, paddingVertical: 40 },
  picture: { width: 120, height: 100 },
  text: { color: COLOR_BLACK_500, textAlign: 'center' },
});
