import type { ReactNode } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR_GREY_200, COLOR_GREY_600 } from '@/components/theme/tokens';

type Props = {
  children: ReactNode;
  onPress: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/**
 * A card that opens wherever it is pressed. Screen readers pass over the frame and find the buttons
 * inside, one of which has to open it, too.
 */
export const RequestCardFrame = ({ style, ...rest }: Props) => (
  <Pressable
    {...rest}
    accessible={false}
    focusable={false}
    style={({ pressed }) => [styles.card, style, pressed && styles.pressed]}
  />
);

const styles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: COLOR_GREY_600,
    borderRadius: 10,
    backgroundColor: COLOR_GREY_200,
  },
  pressed: { opacity: 0.8 },
});
