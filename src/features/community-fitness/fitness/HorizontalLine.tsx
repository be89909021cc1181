import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR_GREY_300 } from '@/components/theme/tokens';

type Props = { color?: string; style?: StyleProp<ViewStyle> };

export const HorizontalLine = ({ color = COLOR_GREY_300, style }: Props) => (
  <View style={[styles.line, { backgroundColor: color }, style]} />
);

const styles = StyleSheet.create({ line: { alignSelf: 'stretch', height: 1 } });
