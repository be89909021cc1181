import type { CarIcon } from 'phosphor-react-native/src/icons/Car';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  BORDER,
  COLOR_BLACK_300,
  COLOR_BLACK_500,
  COLOR_GREY_100,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';

type Props = { Icon?: typeof CarIcon; title: string; text?: string };

/** Stands in the place of cars, or of what was paid for them. */
export const NothingBox = ({ Icon, title, text }: Props) => (
  <View style={styles.box}>
    {Icon && <Icon size={32} color={COLOR_BLACK_300} />}
    <Text size="large" style={styles.title}>
      {title}
    </Text>
    {text && (
      <Text size="body" style={styles.text}>
        {text}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  box: {
    ...BORDER,
    alignItems: 'center',
    gap: SPACE.small,
    padding: SPACE.huge,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_GREY_100,
  },
  title: { textAlign: 'center' },
  text: { color: COLOR_BLACK_500, textAlign: 'center' },
});
