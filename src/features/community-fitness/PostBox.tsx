import { StyleSheet, View, type ViewProps } from 'react-native';
import { BORDER, COLOR_BASE_WHITE, RADIUS } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';

type Props = ViewProps & {
  /** A finger may press anywhere between its controls; the keyboard and screen readers find those. */
  onPress?: () => void;
};

/** The card that a post is drawn on, in the feed as in the groups. */
export const PostBox = ({ style, onPress, ...box }: Props) =>
  onPress ? (
    <Touchable
      {...box}
      accessible={false}
      accessibilityRole={undefined}
      tabIndex={-1}
      onPress={onPress}
      style={[styles.box, style]}
    />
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
