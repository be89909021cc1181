import { SparkleIcon } from 'phosphor-react-native/src/icons/Sparkle';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLUE_500,
  COLOR_PURPLE_500,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { showMessage } from '@/core/flashMessage';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';

type Props = {
  currentText: string;
  changeCurrentText: (text: string) => void;
  /** Still says why when it is pressed. */
  isDisabled: boolean;
  /** The resident's last text. */
  lastMessage: string;
};

export function ImproveWithAIButton({
  currentText,
  changeCurrentText,
  isDisabled,
  lastMessage,
}: Props) {
  const open = () => {
    if (isDisabled) {
      const message = 'Start typing your message to use AI assistance.';
      return showMessage({ type: 'warning', message });
    }
    NavigationService.push(SCREEN_NAMES.APP_CHAT_AI_WRITER, {
      currentText,
      lastMessage,
      onGoBack: changeCurrentText,
    });
  };
  return (
    <Touchable hitSlop={8} onPress={open}>
      <View style={[styles.pill, isDisabled && styles.dimmed]}>
        <SparkleIcon size={14} weight="fill" color={COLOR_BASE_WHITE} />
        <Text size="caption" style={styles.label}>
          Improve with AI
        </Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 28,
    paddingHorizontal: 10,
    borderRadius: RADIUS.round,
    backgroundImage: `linear-gradient(to right, ${COLOR_PURPLE_500}b3, ${COLOR_BLUE_500}b3)`,
  },
  dimmed: { opacity: 0.5 },
  label: { color: COLOR_BASE_WHITE },
});
