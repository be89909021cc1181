import { CheckCircleIcon } from 'phosphor-react-native/src/icons/CheckCircle';
import { XIcon } from 'phosphor-react-native/src/icons/X';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_GREEN_100,
  COLOR_GREEN_500,
  COLOR_RED_100,
  COLOR_RED_500,
  RADIUS,
} from '@/components/theme/tokens';

type Props = { isGood?: boolean; title: string; description: string };

/** How an order has ended, in green or red. */
export function ResultPanel({ isGood = false, title, description }: Props) {
  const Icon = isGood ? CheckCircleIcon : XIcon;
  const color = isGood ? COLOR_GREEN_500 : COLOR_RED_500;
  return (
    <View style={[styles.panel, { backgroundColor: isGood ? COLOR_GREEN_100 : COLOR_RED_100 }]}>
      <Icon size={40} color={color} />
      <Text accessibilityRole="header" style={[styles.title, { color }]}>
        {title}
      </Text>
      <Text style={[styles.text, { color }]}>{description}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 12, padding: 20, borderRadius: RADIUS.medium },
  title: { fontSize: 20, lineHeight: 26, fontWeight: '600', textAlign: 'center' },
  text: { textAlign: 'center' },
});
