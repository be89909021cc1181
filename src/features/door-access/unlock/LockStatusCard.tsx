import { LockKeyOpenIcon } from 'phosphor-react-native/src/icons/LockKeyOpen';
import { XCircleIcon } from 'phosphor-react-native/src/icons/XCircle';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import {
  COLOR_GREEN_100,
  COLOR_GREEN_500,
  COLOR_RED_100,
  COLOR_RED_500,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';

type Props = {
  status: 'success' | 'error';
  title: string;
  description: string;
  onPress: () => void;
};

/** How an attempt to open a door has ended. */
export function LockStatusCard({ status, title, description, onPress }: Props) {
  const isGood = status === 'success';
  const color = isGood ? COLOR_GREEN_500 : COLOR_RED_500;
  const Icon = isGood ? LockKeyOpenIcon : XCircleIcon;
  return (
    <View
      style={[
        styles.card,
        { borderColor: color, backgroundColor: isGood ? COLOR_GREEN_100 : COLOR_RED_100 },
      ]}
    >
      <Icon size={56} color={color} />
      <Text size="title" accessibilityRole="header" style={[styles.text, styles.title, { color }]}>
        {title}
      </Text>
      <Text size="large" accessibilityRole="alert" style={[styles.text, { color }]}>
        {description}
      </Text>
      <Button size="large" style={[styles.button, { backgroundColor: color }]} onPress={onPress}>
        {isGood ? 'Close' : 'Retry'}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: SPACE.large,
    padding: SPACE.huge,
    borderWidth: 1,
    borderRadius: RADIUS.medium,
  },
  text: { textAlign: 'center' },
  title: { fontWeight: '600' },
  button: { alignSelf: 'stretch' },
});
