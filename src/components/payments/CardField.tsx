import { CardField as PlatformCardField, type CardFieldProps } from '@/platform/cardPayments';
import { CreditCardStyles, themedCardStyle } from './cardStyles';

/**
 * Takes a new card. The screen learns whether the entry is complete and, when it is, the last four
 * digits; `createCardToken` turns the entry into a token.
 */
export const CardField = (props: Pick<CardFieldProps, 'onChange' | 'isDisabled'>) => (
  <PlatformCardField
    {...props}
    cardStyle={themedCardStyle}
    style={CreditCardStyles.cardAdditionalStyle}
  />
);
