import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { useHold } from '@/components/overlay/held';
import { Text } from '@/components/Text';
import { COLOR_BLACK_600 } from '@/components/theme/tokens';

type Props = { isBusy: boolean; style?: StyleProp<TextStyle> };

/** Where photos are sent with bad reception, a spinner alone would look like the end. */
export const SlowNote = ({ isBusy, style }: Props) =>
  useHold(isBusy) === 'running' && (
    <Text accessibilityRole="alert" style={[styles.note, style]}>
      This takes longer than usual.
    </Text>
  );

const styles = StyleSheet.create({ note: { textAlign: 'center', color: COLOR_BLACK_600 } });
