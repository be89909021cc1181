import { StyleSheet, View } from 'react-native';
import { Text } from './Text';
import { COLOR_BLACK_500 } from './theme/tokens';

type Props = { title: string; hint?: string };

/** Stands where there is nothing to list or to choose. */
export const EmptyNote = ({ title, hint }: Props) => (
  <View style={styles.note}>
    <Text size="large" style={styles.title}>
      {title}
    </Text>
    {hint && (
      <Text size="body" style={styles.hint}>
        {hint}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  note: { alignItems: 'center', gap: 4, padding: 24 },
  title: { textAlign: 'center' },
  hint: { color: COLOR_BLACK_500, textAlign: 'center' },
});
