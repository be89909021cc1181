import { useContext, useEffect, useRef, useState, type ComponentRef } from 'react';
import { StyleSheet, TextInput, View, type StyleProp, type ViewStyle } from 'react-native';
import { ShowField } from '@/components/forms/FormPage';
import { Link } from '@/components/Link';
import { useKeepClear } from '@/components/overlay/keepClear';
import { Text } from '@/components/Text';
import {
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_GREY_200,
  COLOR_GREY_600,
  COLOR_PRIMARY,
  COLOR_RED_100,
  COLOR_TRANSPARENT,
  ERROR_COLOR,
  FONT,
  RADIUS,
} from '@/components/theme/tokens';

type Props = {
  value: string;
  length: number;
  onChangeText: (text: string) => void;
  /** The return key, once the code is complete. */
  onSubmitEditing?: () => void;
  label?: string;
  error?: string;
  editable?: boolean;
  canResendVerificationCode?: boolean;
  onVerificationCodeResend?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** What is pasted may hold blanks, and words around the code. */
function codeIn(text: string, length: number) {
  const joined = text.replace(/[^\p{L}\d]/gu, '');
  const digits = joined.match(new RegExp(`\\d{${length}}`));
  return (digits?.[0] ?? joined).slice(0, length);
}

/** A code in one cell per digit. */
export function VerificationCodeInput({
  value,
  length,
  onChangeText,
  onSubmitEditing,
  label,
  error,
  editable = true,
  canResendVerificationCode = false,
  onVerificationCodeResend,
  style,
}: Props) {
  const showField = useContext(ShowField);
  const keepClear = useKeepClear();
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  // A tap puts the invisible caret between two digits; each time it goes back behind the last one.
  const [selected, setSelected] = useState({ start: 0, end: 0 });
  const isRange = selected.start < selected.end;
  const behindLastDigit = { ...selected, start: value.length, end: value.length };
  /** Elsewhere, what is typed or scanned doesn't get here, and no cell waits for it. */
  const [isFocused, setIsFocused] = useState(false);
  /** What is being typed. A code that was tried, or came from elsewhere, isn't gone on with. */
  const typed = useRef('');

  // A field that takes no typing for a while loses the keyboard.
  useEffect(() => {
    if (editable) field.current?.focus();
    else if (typed.current.length === length) typed.current = '';
  }, [editable, length]);

  const change = (text: string) => {
    const added = text.startsWith(value) ? text.slice(value.length) : '';
    const isNew =
      added !== '' && (typed.current !== value || codeIn(added, length).length === length);
    typed.current = codeIn(isNew ? added : text, length);
    onChangeText(typed.current);
  };

  return (
    <View ref={keepClear} style={style}>
      {label ? <Text style={styles.label}>{label}</Text> : null}
      <View>
        <View aria-hidden style={styles.cells}>
          {Array.from({ length }, (_, position) => (
            <View
              key={position}
              style={[styles.cell, isFocused && position === value.length && styles.nextCell]}
            >
              <Text style={styles.character}>{value[position]}</Text>
            </View>
          ))}
        </View>
        {/* Lies over the cells at their full size: a field of no size gets no keyboard on Android. */}
        <TextInput
          ref={field}
          testID="verificationCode"
          accessibilityLabel={label || 'Verification code'}
          value={value}
          onChangeText={change}
          selection={isRange ? undefined : behindLastDigit}
          onFocus={() => {
            setIsFocused(true);
            showField(field.current);
          }}
          onBlur={() => {
            setIsFocused(false);
            showField(null);
          }}
          onSelectionChange={({ nativeEvent }) => setSelected(nativeEvent.selection)}
          editable={editable}
          inputMode="numeric"
          autoComplete="one-time-code"
          autoCorrect={false}
          onSubmitEditing={value.length === length ? () => onSubmitEditing?.() : undefined}
          submitBehavior="submit"
          caretHidden
          style={styles.field}
        />
      </View>
      {error ? (
        <View style={styles.errorBox}>
          <Text size="body" accessibilityRole="alert" style={styles.error}>
            {error}
          </Text>
        </View>
      ) : null}
      {canResendVerificationCode && (
        <View style={styles.resend}>
          <Text style={styles.resendText}>Didn&apos;t get the code? </Text>
          <Link textStyle={styles.resendLink} onPress={onVerificationCodeResend}>
            Resend the code
          </Link>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { marginBottom: 8, textAlign: 'center' },
  cells: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  cell: {
    flex: 1,
    maxWidth: 48,
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: COLOR_GREY_600,
    borderRadius: RADIUS.small,
    backgroundColor: COLOR_GREY_200,
  },
  nextCell: { borderColor: COLOR_PRIMARY },
  character: { color: COLOR_BLACK_800, fontFamily: FONT.bold, fontSize: 22, fontWeight: 'bold' },
  field: {
    // Browsers frame a field, also an invisible one.
    borderWidth: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    // An iPhone gives no touches to what can't be seen at all.
    opacity: 0.02,
    color: COLOR_TRANSPARENT,
    backgroundColor: COLOR_TRANSPARENT,
    // A browser on an iPhone zooms in on smaller text.
    fontSize: 16,
  },
  errorBox: {
    marginTop: 12,
    padding: 12,
    borderRadius: RADIUS.small,
    backgroundColor: COLOR_RED_100,
  },
  error: { color: ERROR_COLOR, textAlign: 'center' },
  resend: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', marginTop: 12 },
  resendText: { color: COLOR_BLACK_500 },
  resendLink: { color: COLOR_BLACK_800, fontSize: 14 },
});
