import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '@/components/Touchable';

type Props = { onPress?: () => void; style?: StyleProp<ViewStyle>; children: ReactNode };

/** The part of a card that opens its post. On the post's own page it is nothing to press. */
export const Opening = ({ onPress, ...part }: Props) =>
  onPress ? <Touchable {...part} onPress={onPress} /> : <View {...part} />;
