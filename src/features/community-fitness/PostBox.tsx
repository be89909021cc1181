import { StyleSheet, View, type ViewProps } from 'react-native';
import { BORDER, COLOR_BASE_WHITE, RADIUS } from '@/components/theme/tokens';
import { TouchArea } from '@/components/TouchArea';

type Props = ViewProps & {
  /** Does what one of its controls does. */
  onPress?: () => void;
};

/** The card that a post is drawn on, in the feed as in the groups. */
export const PostBox = ({ style, onPress, ...box }: Props) =>
  onPress ? (
    <TouchArea {...box} onPress={onPress} style={[styles.box, style]} />
  ) : (
    <View {...box} style={[styles.box, style]} />
  );

const styles = StyleSheet.create({
  box: {
    gap: 12,
    padding: 12,
    ...BORDER,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
});
