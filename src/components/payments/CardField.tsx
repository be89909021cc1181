import { useContext, useRef, type ComponentRef } from 'react';
import { View } from 'react-native';
import { CardField as PlatformCardField, type CardFieldProps } from '@/platform/cardPayments';
import { ShowField } from '../forms/FormPage';
import { CreditCardStyles, themedCardStyle } from './cardStyles';

/**
 * Takes a new card. The screen learns whether the entry is complete and, when it is, the last four
 * digits; `createCardToken` turns the entry into a token.
 */
export function CardField(props: Pick<CardFieldProps, 'onChange' | 'isDisabled'>) {
  const showField = useContext(ShowField);
  const place = useRef<ComponentRef<typeof View>>(null);
  return (
    <View ref={place} collapsable={false}>
      <PlatformCardField
        {...props}
        onFocusChange={(isFocused) => showField(isFocused ? place.current : null)}
        cardStyle={themedCardStyle}
        style={CreditCardStyles.cardAdditionalStyle}
      />
    </View>
  );
}
