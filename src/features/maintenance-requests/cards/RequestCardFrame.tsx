import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR_GREY_200, COLOR_GREY_600, RADIUS } from '@/components/theme/tokens';
import { TouchArea } from '@/components/TouchArea';

type Props = {
  children: ReactNode;
  onPress: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A card that opens wherever it is pressed. One of the buttons inside has to open it, too. */
export const RequestCardFrame = ({ style, ...rest }: Props) => (
  <TouchArea {...rest} style={[styles.card, style]} />
);

const styles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: COLOR_GREY_600,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_GREY_200,
  },
});
