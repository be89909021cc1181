import { CopyIcon } from 'phosphor-react-native/src/icons/Copy';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800, COLOR_GREY_800 } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { useSubmit } from '@/core/requests/useSubmit';
import { clipboard } from '@/platform/clipboard';

export function CopyToClipboardButton({ text }: { text: string }) {
  const { submit: copy } = useSubmit(async () => {
    await clipboard.copy(text);
    showMessage({ type: 'success', message: 'Copied to clipboard' });
  });
  return (
    <Button bordered accessibilityLabel="Copy" hitSlop={8} style={styles.button} onPress={copy}>
      <CopyIcon testID="copy" size={16} color={COLOR_BLACK_800} />
      <Text style={styles.label}>Copy</Text>
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { gap: 4, minHeight: 32, paddingHorizontal: 8, borderColor: COLOR_GREY_800 },
  label: { color: COLOR_BLACK_800, fontSize: 14 },
});
