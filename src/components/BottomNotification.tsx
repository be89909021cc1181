import { Pressable, StyleSheet, View } from 'react-native';
import { hideMessage } from '@/core/flashMessage';
import { Text } from './Text';
import {
  COLOR_BASE_BLACK,
  COLOR_BASE_WHITE,
  COLOR_BLACK_300,
  COLOR_GREEN_400,
  COLOR_RED_500,
  COLOR_TRANSPARENT,
  RADIUS,
} from './theme/tokens';

type Props = { message: { message?: string; type?: string } };

/** The card of a flash message. */
export function BottomNotification({ message: { message, type } }: Props) {
  if (!message?.trim() || !type) return null;

  return (
    <View testID="bottomNotification" style={styles.card}>
      {type === 'warning' || type === 'danger' ? <WarningSign /> : <CheckMark />}
      <Text style={styles.text}>{message}</Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Close message"
        onPress={hideMessage}
        style={({ pressed }) => [styles.close, pressed && styles.pressed]}
      >
        <View style={[styles.bar, styles.rising]} />
        <View style={[styles.bar, styles.falling]} />
      </Pressable>
    </View>
  );
}

/*
 * Three signs drawn with plain views: a message about a lost connection can't wait for an icon that
 * has yet to be loaded.
 */
const WarningSign = () => (
  <View testID="warningSign" style={[styles.sign, { borderColor: COLOR_RED_500 }]}>
    <View style={styles.stroke} />
    <View style={styles.dot} />
  </View>
);

const CheckMark = () => (
  <View testID="checkMark" style={[styles.sign, { borderColor: COLOR_GREEN_400 }]}>
    <View style={styles.check} />
  </View>
);

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    width: 326,
    maxWidth: '94%',
    minHeight: 48,
    marginBottom: 12,
    paddingLeft: 14,
    borderWidth: 2,
    borderColor: COLOR_TRANSPARENT,
    borderRadius: RADIUS.small,
    backgroundColor: COLOR_BASE_WHITE,
    shadowColor: COLOR_BASE_BLACK,
    shadowOffset: { width: 0, height: 4 },
    shadowOpacity: 0.2,
    shadowRadius: 12,
    elevation: 18,
  },
  text: {
    flex: 1,
    // Else a long word would push the cross off the card.
    minWidth: 0,
    paddingVertical: 12,
    paddingLeft: 8,
    textAlign: 'center',
  },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  bar: {
    position: 'absolute',
    width: 18,
    height: 1.5,
    borderRadius: 1,
    backgroundColor: COLOR_BLACK_300,
  },
  rising: { transform: [{ rotate: '-45deg' }] },
  falling: { transform: [{ rotate: '45deg' }] },
  sign: {
    width: 19,
    height: 19,
    borderRadius: RADIUS.round,
    borderWidth: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  stroke: { width: 1.5, height: 6, borderRadius: 1, backgroundColor: COLOR_RED_500 },
  dot: { width: 2, height: 2, marginTop: 1.5, borderRadius: 1, backgroundColor: COLOR_RED_500 },
  check: {
    width: 8,
    height: 4.5,
    marginTop: -2,
    borderLeftWidth: 1.5,
    borderBottomWidth: 1.5,
    borderColor: COLOR_GREEN_400,
    transform: [{ rotate: '-45deg' }],
  },
});
