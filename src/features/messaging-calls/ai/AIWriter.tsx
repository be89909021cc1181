import { useRef, useState, type ComponentRef } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { Input } from '@/components/forms/Input';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_PRIMARY, SPACE } from '@/components/theme/tokens';
import { leave, type ScreenProps } from '@/core/navigation';
import type { WritingOption } from '../data/writingOptions';
import { AIBanner } from './AIBanner';
import { MoreOptions, StartPanel } from './AIOptions';
import { AIResponse } from './AIResponse';
import { useSuggestions } from './useSuggestions';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ChatAIWriter: {
      currentText: string;
      /** The resident's last text; may be empty. */
      lastMessage: string;
      /** Gets the chosen suggestion. */
      onGoBack: (text: string) => void;
    };
  }
}

const RETRY = 'Make some small changes';

/** Rewrites a message to a resident, as often as the server allows in a day. */
export function AIWriter({ route, navigation }: ScreenProps<'ChatAIWriter'>) {
  const { currentText, lastMessage, onGoBack } = route.params;
  const [text, setText] = useState(currentText);
  const scrollView = useRef<ComponentRef<typeof ScrollView>>(null);
  const { responses, suggestionsLeft, isWorking, ask } = useSuggestions(text, lastMessage);

  const insert = (suggestion: string) => {
    onGoBack(suggestion);
    leave(navigation);
  };
  const retry = (option: WritingOption) => ask({ ...option, guidelineLong: RETRY });

  const isDisabled = suggestionsLeft === 0;
  return (
    <View style={styles.page}>
      <Input
        // A field of one line would drop the line breaks.
        inputType="textarea"
        returnKeyType={undefined}
        placeholder="Type a message"
        value={text}
        onChangeText={setText}
        containerStyle={styles.field}
      />
      <AIBanner remainingOptions={suggestionsLeft} onIconPress={navigation.goBack} />
      <ScrollView
        ref={scrollView}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        {responses.map((response, index) => (
          <AIResponse key={index} aiResponse={response} onInsert={insert} onRetry={retry} />
        ))}
        {isWorking && (
          // The suggestion will take its place, maybe far from the button that asked for it.
          <View
            style={styles.working}
            onLayout={({ nativeEvent }) =>
              scrollView.current?.scrollTo({ y: nativeEvent.layout.y - SPACE.large })
            }
          >
            <ActivityIndicator size="small" color={COLOR_PRIMARY} />
            <Text accessibilityLiveRegion="polite">Working on it...</Text>
          </View>
        )}
        {responses.length > 0 && <MoreOptions onPress={ask} isDisabled={isDisabled} />}
        {responses.length === 0 && !isWorking && (
          <StartPanel onPress={ask} isDisabled={isDisabled} />
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  field: { marginHorizontal: 16, marginTop: 16, marginBottom: 12 },
  content: { gap: 20, padding: 16 },
  working: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
