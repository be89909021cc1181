import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_100,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_RED_400,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { useHasLargeText } from '@/components/useHasLargeText';

type Props = {
  title: string;
  /** Its turn has come, and the work order is open. */
  isEnabled: boolean;
  /** What has been done. */
  value?: ReactNode;
  /** What is to be done next. */
  hint?: string | false;
  action: string;
  onPress: () => void;
  testID?: string;
};

/** One of the steps that a work order goes through. */
export function TaskRow({ title, isEnabled, value, hint, action, onPress, testID }: Props) {
  const isNext = isEnabled && Boolean(hint);
  const hasLargeText = useHasLargeText();
  return (
    <View style={[styles.task, !isEnabled && styles.disabled]}>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {isNext && hint ? <Hint>{hint}</Hint> : value}
      </View>
      <Button
        testID={testID}
        bordered
        size="medium"
        disabled={!isEnabled}
        style={[styles.button, hasLargeText && styles.wide, !isEnabled && styles.disabled]}
        placeholderStyle={styles.label}
        onPress={onPress}
      >
        {action}
      </Button>
    </View>
  );
}

const Hint = ({ children }: { children: string }) => (
  <View style={styles.hint}>
    <View testID="searchIcon" style={styles.mark}>
      <Text size="caption" aria-hidden maxFontSizeMultiplier={1} style={styles.exclamation}>
        !
      </Text>
    </View>
    <Text style={styles.hintText}>{children}</Text>
  </View>
);

const styles = StyleSheet.create({
  task: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: SPACE.medium,
    paddingBottom: SPACE.medium,
    borderBottomWidth: 1,
    borderColor: COLOR_BLACK_800,
  },
  disabled: { borderColor: COLOR_BLACK_100 },
  texts: { flex: 1, gap: 4 },
  title: { color: COLOR_BLACK_500 },
  // All four in a column; the longest label takes two lines.
  button: { width: 112, paddingHorizontal: SPACE.small, borderColor: COLOR_BLACK_800 },
  wide: { width: '100%' },
  label: { fontSize: 14, lineHeight: 17, color: COLOR_BLACK_800 },
  hint: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 24 },
  mark: { width: 16, height: 16, borderRadius: RADIUS.round, backgroundColor: COLOR_RED_400 },
  exclamation: { fontWeight: '600', textAlign: 'center', color: COLOR_BASE_WHITE },
  hintText: { flexShrink: 1, color: COLOR_RED_400 },
});
