import { useEffect } from 'react';
import { leave, type ScreenProps } from '@/core/navigation';
import { followUp } from '@/core/requests/followUp';
import { getUserCreditCard } from '@/core/session/actions';
import { useAppDispatch } from '@/core/store';
import { CreditCardComponent } from './CreditCardComponent';
import { useBackButtonOff } from './useBackButtonOff';
import { useSavedCard } from './useSavedCard';

/** The card that the resident's account pays with. */
export function BillingDetails({ navigation }: ScreenProps<'BillingDetails'>) {
  const dispatch = useAppDispatch();
  const { save, ...card } = useSavedCard();
  useBackButtonOff();
  useEffect(() => {
    void followUp('The saved card could not be loaded', () => dispatch(getUserCreditCard()));
  }, [dispatch]);

  return (
    <CreditCardComponent
      {...card}
      accountDetails
      // Without a card there is nothing to return to.
      handleEdit={(isEditMode) =>
        isEditMode || card.cardData ? card.handleEdit(isEditMode) : leave(navigation)
      }
      handleSubmit={async (token) => {
        if (token) await save(token);
        // To the profile, or to the payment for which the card was changed.
        leave(navigation);
      }}
    />
  );
}
