import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { COLOR_PRIMARY, LIST_ROW, SPACE } from '@/components/theme/tokens';

type Props = {
  title: string;
  text: string;
  action: string;
  isBusy: boolean;
  /** Without it there is nothing to change any more. */
  onPress?: () => void;
};

/** Something about an inspection, with the button that changes it. */
export const ChangeableFact = ({ title, text, action, isBusy, onPress }: Props) => (
  <View style={styles.block}>
    <View style={styles.texts}>
      <Text size="large" style={styles.title}>
        {title}
      </Text>
      <Text size="body">{text}</Text>
    </View>
    {onPress && (
      <Button
        bordered
        size="medium"
        loading={isBusy}
        onPress={onPress}
        style={styles.action}
        placeholderStyle={styles.label}
      >
        {action}
      </Button>
    )}
  </View>
);

const styles = StyleSheet.create({
  block: {
    ...LIST_ROW,
    flexWrap: 'wrap',
    alignContent: 'center',
    minHeight: 76,
  },
  // What doesn't fit beside the button stands above it.
  texts: { flexGrow: 1, flexShrink: 1 },
  title: { fontWeight: '600' },
  action: { minWidth: 112, marginLeft: 'auto', paddingHorizontal: SPACE.medium },
  label: { fontSize: 16, color: COLOR_PRIMARY },
});
