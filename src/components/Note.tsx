import { StyleSheet, View } from 'react-native';
import { Button } from './Button';
import { Text } from './Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_600 } from './theme/tokens';

type NoteProps = { text: string; action?: string; onPress?: () => void };

/** A sentence in place of the page, and the way on when there is one. */
export function Note({ text, action, onPress }: NoteProps) {
  return (
    <View style={styles.note}>
      <Text size="large" style={styles.text}>
        {text}
      </Text>
      {action && (
        <Button transparent size="medium" style={styles.button} onPress={onPress}>
          {action}
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  note: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 24,
    backgroundColor: COLOR_BASE_WHITE,
  },
  text: { color: COLOR_BLACK_600, textAlign: 'center' },
  button: { paddingHorizontal: 16 },
});
