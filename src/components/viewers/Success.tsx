import { ScrollView, StyleSheet } from 'react-native';
import type { ScreenName, ScreenProps } from '@/core/navigation';
import { Button } from '../Button';
import { Card } from '../Card';
import { SuccessAnimation } from '../icons/SuccessAnimation';
import { Text } from '../Text';
import { COLOR_GREY_500 } from '../theme/tokens';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ConfirmSuccess: {
      successText: string;
      buttonText: string;
      onButtonClick: () => void;
      headerText?: string;
      /** Where the header's cross leads, with `redirectParams` and these parameters. */
      redirectLink?: ScreenName;
      redirectParams?: Record<string, unknown>;
    };
  }
}

/** The good end of a form. */
export function Success({ route }: ScreenProps<'ConfirmSuccess'>) {
  const { successText, buttonText, onButtonClick } = route.params;
  return (
    <ScrollView testID="success" style={styles.screen} contentContainerStyle={styles.content}>
      <Card style={styles.card}>
        <SuccessAnimation />
        <Text size="heading" accessibilityRole="header" style={styles.text}>
          {successText}
        </Text>
      </Card>
      <Button style={styles.button} onPress={onButtonClick}>
        {buttonText}
      </Button>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR_GREY_500 },
  content: { flexGrow: 1, padding: 20, gap: 24 },
  card: { alignItems: 'center', gap: 16 },
  text: { fontWeight: 'bold', textAlign: 'center' },
  button: {
    width: '60%',
    minHeight: 44,
    alignSelf: 'center',
    paddingVertical: 8,
    paddingHorizontal: 12,
  },
});
