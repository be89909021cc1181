import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_BLACK,
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { UriImage } from '@/components/UriImage';

type Props = { id: number; title: string; image?: string; onPress: (id: number) => void };

export const CategoryCard = ({ id, title, image, onPress }: Props) => (
  <Touchable onPress={() => onPress(id)} style={styles.tile}>
    {image && <UriImage uri={image} style={StyleSheet.absoluteFill} />}
    <View style={styles.veil}>
      <Text maxFontSizeMultiplier={1.4} style={styles.title}>
        {title}
      </Text>
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  tile: {
    width: 120,
    height: 120,
    borderRadius: RADIUS.medium,
    overflow: 'hidden',
    backgroundColor: COLOR_BLACK_500,
  },
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 8,
    backgroundColor: `${COLOR_BASE_BLACK}70`,
  },
  title: { color: COLOR_BASE_WHITE, fontWeight: '600', textAlign: 'center' },
});
