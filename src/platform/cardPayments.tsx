import type * as Sdk from '@stripe/stripe-react-native';
import {
  createContext,
  use,
  useEffect,
  useEffectEvent,
  useState,
  type ComponentProps,
  type ReactNode,
} from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR_BLACK_500, FONT } from '@/components/theme/tokens';
import { useCardFieldTurn } from './cardPaymentsTurn';

export type CardPaymentProviderProps = { publishableKey: string; children: ReactNode };

/** What is known of a card while it is typed. */
export type CardEntry = { isComplete: boolean; last4: string };

export const NO_ENTRY: CardEntry = { isComplete: false, last4: '' };

export type CardFieldProps = {
  onChange: (entry: CardEntry) => void;
  isDisabled?: boolean;
  onFocusChange?: (isFocused: boolean) => void;
  cardStyle?: ComponentProps<typeof Sdk.CardField>['cardStyle'];
  style?: StyleProp<ViewStyle>;
};

/** A token that stands for the card in the field, or what is wrong with that card. */
export type CardToken = { id?: string; problem?: { message: string; declineCode?: string } };

const Key = createContext('');

/** Knows the vendor's publishable key. Without one, no cards are taken. */
export const CardPaymentProvider = ({ publishableKey, children }: CardPaymentProviderProps) => (
  <Key value={publishableKey}>{children}</Key>
);

let started: Promise<typeof Sdk> | undefined;

/** The SDK, which loads with the first card field. A failed start is tried again with the next one. */
function start(publishableKey: string) {
  started ??= import('@stripe/stripe-react-native').then(async (sdk) => {
    await sdk.initStripe({ publishableKey });
    return sdk;
  });
  started.catch(() => {
    started = undefined;
  });
  return started;
}

/** The vendor's own field: the card's number never reaches the app. */
export function CardField({ onChange, onFocusChange, isDisabled, ...looks }: CardFieldProps) {
  const publishableKey = use(Key);
  const isOnTurn = useCardFieldTurn();
  const [sdk, setSdk] = useState<typeof Sdk>();
  const [hasFailed, setHasFailed] = useState(false);

  useEffect(() => {
    if (!publishableKey) return;
    start(publishableKey).then(
      (loaded) => setSdk(loaded),
      () => setHasFailed(true),
    );
  }, [publishableKey]);

  // What was typed goes with the field.
  const forget = useEffectEvent(() => onChange(NO_ENTRY));
  useEffect(() => {
    if (!isOnTurn) forget();
  }, [isOnTurn]);

  if (!publishableKey || hasFailed) {
    return <Text style={styles.note}>This app can’t take cards at the moment.</Text>;
  }
  if (!sdk || !isOnTurn) return <View style={looks.style} />;
  return (
    <sdk.CardField
      postalCodeEnabled={false}
      disabled={isDisabled}
      onFocus={() => onFocusChange?.(true)}
      onBlur={() => onFocusChange?.(false)}
      {...looks}
      onCardChange={({ complete, last4 }) => onChange({ isComplete: complete, last4: last4 ?? '' })}
    />
  );
}

const NOT_CHECKED =
  'The card could not be checked. Please look at your connection, then try again.';

/** A token for the card that is in the field at this moment. It can be used once. */
export async function createToken(): Promise<CardToken> {
  const sdk = await started;
  if (!sdk) return {};
  const { token, error } = await sdk.createToken({ type: 'Card' });
  if (!error) return { id: token.id };
  // Whatever doesn't come from the vendor's server speaks to developers.
  return { problem: error.type || error.stripeErrorCode ? error : { message: NOT_CHECKED } };
}

const styles = StyleSheet.create({
  note: { marginVertical: 16, fontFamily: FONT.regular, fontSize: 14, color: COLOR_BLACK_500 },
});
