import { NavigationService, SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { CreditCardComponent } from './CreditCardComponent';
import { useBackButtonOff } from './useBackButtonOff';
import { useSavedCard } from './useSavedCard';

/** Asks for a card after a service was requested. */
export function BookingPayment({ navigation }: ScreenProps<'BookingPayment'>) {
  const { save, ...card } = useSavedCard();
  useBackButtonOff();

  return (
    <CreditCardComponent
      {...card}
      isCardMissing={card.isEditMode}
      handleSubmit={async (token) => {
        if (token) await save(token);
        if (!navigation.isFocused()) return;
        NavigationService.returnTo(SCREEN_NAMES.APP_SERVICES);
      }}
    />
  );
}
