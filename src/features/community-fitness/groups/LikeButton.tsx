import { HeartIcon } from 'phosphor-react-native/src/icons/Heart';
import { StyleSheet } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_RED_500 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';

type Props = { isLiked: boolean; isDisabled?: boolean; onPress: () => void };

export const LikeButton = ({ isLiked, isDisabled = false, onPress }: Props) => (
  <Touchable disabled={isDisabled} onPress={onPress} style={styles.button}>
    <HeartIcon size={20} weight={isLiked ? 'fill' : 'regular'} color={COLOR_RED_500} />
    <Text>{isLiked ? 'Dislike it' : 'Like it'}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
});
