import { StyleSheet, View, type ViewProps } from 'react-native';
import { Touchable } from '@/components/Touchable';
import { BORDER, COLOR_BASE_WHITE } from '@/components/theme/tokens';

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
      focusable={false}
      onPress={onPress}
      style={[styles.box, style]}
    />
  ) : (
    <View {...box} style={[styles.box, style]} />
  );

const styles = StyleSheet.create({
  box: { gap: 12, padding: 12, ...BORDER, borderRadius: 10, backgroundColor: COLOR_BASE_WHITE },
});
