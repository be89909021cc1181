import { ArrowsClockwiseIcon } from 'phosphor-react-native/src/icons/ArrowsClockwise';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { BUTTON_DISABLED_TEXT_COLOR, COLOR_BASE_WHITE } from '@/components/theme/tokens';
import type { WritingOption } from '../data/writingOptions';
import { TypingText } from './TypingText';
import type { Suggestion } from './useSuggestions';

type Props = {
  aiResponse: Suggestion;
  onInsert: (text: string) => void;
  onRetry: (option: WritingOption) => void;
};

/** A suggestion. It can be used once it has been read out. */
export function AIResponse({ aiResponse: { response, option }, onInsert, onRetry }: Props) {
  const [isTyping, setIsTyping] = useState(true);
  return (
    <View style={styles.response}>
      <Text style={styles.title}>
        {option.icon} {option.guidelineShort}
      </Text>
      <TypingText text={response} delay={30} onTypingEnd={() => setIsTyping(false)} />
      <View style={styles.buttons}>
        <Button style={styles.button} disabled={isTyping} onPress={() => onInsert(response)}>
          Insert
        </Button>
        <Button style={styles.button} disabled={isTyping} onPress={() => onRetry(option)}>
          <ArrowsClockwiseIcon
            size={16}
            color={isTyping ? BUTTON_DISABLED_TEXT_COLOR : COLOR_BASE_WHITE}
          />
          Retry
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  response: { gap: 8 },
  title: { fontWeight: '600' },
  buttons: { flexDirection: 'row', gap: 8 },
  button: { minHeight: 44, paddingHorizontal: 20, gap: 6 },
});
