import { StyleSheet, View, type ViewProps } from 'react-native';
import { BORDER, COLOR_BASE_WHITE } from '@/components/theme/tokens';

/** The card that a post is drawn on, in the feed as in the groups. */
export const PostBox = ({ style, ...box }: ViewProps) => (
  <View {...box} style={[styles.box, style]} />
);

const styles = StyleSheet.create({
  box: { gap: 12, padding: 12, ...BORDER, borderRadius: 10, backgroundColor: COLOR_BASE_WHITE },
});
