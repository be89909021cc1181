import { PaperPlaneRightIcon } from 'phosphor-react-native/src/icons/PaperPlaneRight';
import { useRef, type ComponentRef } from 'react';
import {
  ActivityIndicator,
  Platform,
  StyleSheet,
  type TextInput,
  useWindowDimensions,
  View,
} from 'react-native';
import { Input } from '@/components/forms/Input';
import { COLOR_BLACK_100, COLOR_PRIMARY } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';

type Props = {
  text: string;
  onChangeText: (text: string) => void;
  onSend: () => void;
  isSending: boolean;
};

/** A phone's field grows with its text by itself, unless it is told a number of lines. */
const isBrowser = Platform.OS === 'web';
const growing = isBrowser && ({ fieldSizing: 'content' } as object);

export function Composer({ text, onChangeText, onSend, isSending }: Props) {
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const isReady = text.trim() !== '' && !isSending;
  // Above a long text there is room for what it answers.
  const maxHeight = Math.min(120, useWindowDimensions().height / 4);
  return (
    <View style={styles.row}>
      <Input
        ref={field}
        placeholder="Type a message"
        inputType="textarea"
        value={text}
        onChangeText={onChangeText}
        containerStyle={styles.field}
        numberOfLines={isBrowser ? 1 : undefined}
        style={[styles.text, growing, { maxHeight }]}
      />
      <Touchable
        accessibilityLabel="Send"
        accessibilityState={{ busy: isSending }}
        disabled={!isReady}
        style={styles.send}
        onPress={() => {
          // A browser's button takes the focus, and the phone's keyboard would go with it.
          if (isBrowser) field.current?.focus();
          onSend();
        }}
      >
        {isSending ? (
          <ActivityIndicator accessibilityLabel="Loading" color={COLOR_PRIMARY} />
        ) : (
          <PaperPlaneRightIcon
            size={26}
            weight="fill"
            color={isReady ? COLOR_PRIMARY : COLOR_BLACK_100}
          />
        )}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', paddingLeft: 12, paddingTop: 8 },
  field: { flex: 1, marginBottom: 0 },
  text: {
    height: 'auto',
    minHeight: 44,
    paddingHorizontal: 12,
    paddingVertical: 10,
    // Half of the smallest height: rounder corners would cut a longer text.
    borderRadius: 22,
  },
  send: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
});
