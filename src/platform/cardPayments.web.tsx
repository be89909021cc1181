import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { COLOR_BLACK_500, FONT } from '@/components/theme/tokens';
import type {
  CardEntry,
  CardFieldProps,
  CardPaymentProviderProps,
  CardToken,
} from './cardPayments';
import { http } from './http';
import { settings } from './settings';

export type { CardEntry, CardFieldProps } from './cardPayments';

export const NO_ENTRY: CardEntry = { isComplete: false, last4: '' };

/** The vendor's SDK has no browser side. */
export const CardPaymentProvider = ({ children }: CardPaymentProviderProps) => children;

/**
 * The numbers that the vendor publishes for trying things out. No other one is taken: a real card has
 * no business here.
 */
const TEST_CARDS = [
  '4242424242424242',
  '5555555555554444',
  '378282246310005',
  // Refused at once, and when it is charged.
  '4000000000000002',
  '4000000000000341',
];

type Entry = { number: string; expiry: string; code: string };
const EMPTY: Entry = { number: '', expiry: '', code: '' };
const digitsOf = (text: string) => text.replace(/\D/g, '');

/** What stands in the field now. */
let current = EMPTY;

function problemOf({ number, expiry, code }: Entry) {
  const isTestCard = TEST_CARDS.includes(digitsOf(number));
  if (digitsOf(number).length >= 14 && !isTestCard) {
    return 'Only test cards are taken here, such as 4242 4242 4242 4242.';
  }
  const [month, year] = [expiry.slice(0, 2), expiry.slice(-2)].map(Number);
  const lastDay = new Date(2000 + year, month, 0, 23, 59);
  const isDate = digitsOf(expiry).length === 4 && month >= 1 && month <= 12;
  if (isDate && lastDay.getTime() < Date.now()) return 'This card has expired.';
  const isComplete = isTestCard && isDate && /^\d{3,4}$/.test(digitsOf(code));
  return isComplete ? '' : undefined;
}

/** Stands in for the vendor's field on a machine with the demo community. */
export function CardField({
  onChange,
  onFocusChange,
  isDisabled = false,
  cardStyle,
  style,
}: CardFieldProps) {
  const [entry, setEntry] = useState(EMPTY);
  const problem = problemOf(entry);

  const report = useEffectEvent((shown: Entry) => {
    current = shown;
    const isComplete = problemOf(shown) === '';
    onChange({ isComplete, last4: isComplete ? digitsOf(shown.number).slice(-4) : '' });
  });
  useEffect(() => report(entry), [entry]);
  useEffect(
    () => () => {
      current = EMPTY;
    },
    [],
  );

  if (!settings.CARDS_URL) {
    return <Text style={styles.note}>Please enter your card in the app on your phone.</Text>;
  }
  const input = (name: keyof Entry, label: string, placeholder: string, width?: number) => (
    <input
      aria-label={label}
      placeholder={placeholder}
      inputMode="numeric"
      // A browser would offer real cards.
      autoComplete="off"
      disabled={isDisabled}
      value={entry[name]}
      onFocus={() => onFocusChange?.(true)}
      onBlur={() => onFocusChange?.(false)}
      onChange={({ target }) => setEntry({ ...entry, [name]: target.value })}
      style={{ ...inputStyle, color: cardStyle?.textColor, ...(width ? { width } : { flex: 1 }) }}
    />
  );
  const { backgroundColor, borderColor, borderWidth, borderRadius } = cardStyle ?? {};
  return (
    <View>
      <View
        style={[styles.row, { backgroundColor, borderColor, borderWidth, borderRadius }, style]}
      >
        {input('number', 'Card number', '4242 4242 4242 4242')}
        {input('expiry', 'Expiry date', 'MM/YY', 46)}
        {input('code', 'Security code', 'CVC', 32)}
      </View>
      {problem ? (
        <Text role="alert" style={styles.note}>
          {problem}
        </Text>
      ) : null}
    </View>
  );
}

/** The demo community makes the token in the vendor's place. */
export async function createToken(): Promise<CardToken> {
  const { text } = await http.send({
    method: 'POST',
    url: `${settings.CARDS_URL}/token`,
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({
      number: digitsOf(current.number),
      expMonth: Number(current.expiry.slice(0, 2)),
      expYear: 2000 + Number(current.expiry.slice(-2)),
    }),
    timeout: 30_000,
  });
  return JSON.parse(text);
}

const inputStyle = {
  minWidth: 0,
  height: '100%',
  padding: '0 3px',
  border: 0,
  background: 'none',
  font: `13px ${FONT.regular}, sans-serif`,
} as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: 6 },
  note: { marginVertical: 8, fontFamily: FONT.regular, fontSize: 14, color: COLOR_BLACK_500 },
});
