import { useState } from 'react';
import { Button } from '@/components/Button';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { CardField } from '@/components/payments/CardField';
import { PaymentDialog } from '@/components/payments/PaymentDialog';
import { Text } from '@/components/Text';
import { ERROR_COLOR } from '@/components/theme/tokens';
import { getSignUpProblem } from '../../data/signUpProblem';
import type { EventRecord } from '../../records';
import { EventSummary } from '../Fact';
import { AddGuest } from './AddGuest';
import { AddHouseholdMembers } from './AddHouseholdMembers';
import { GuestCount } from './GuestCount';
import { GuestItem } from './GuestItem';
import type { Party } from './useParty';
import { useSignUp } from './useSignUp';

type Props = {
  event: EventRecord;
  party: Party;
  isVisible: boolean;
  onClose: () => void;
  /** They have read that nobody knows what became of their payment. */
  onLeftInDoubt: () => void;
  onSignedUp: () => void;
};

/** Who comes, what it costs, and the sign-up itself. */
export function EventConfirmationModal({ event, party, isVisible, onClose, ...props }: Props) {
  const [isAdding, setIsAdding] = useState(false);
  const { payment, card, error, isBusy, ...signUp } = useSignUp(event, {
    onClose,
    onSignedUp: props.onSignedUp,
  });
  const stopAdding = () => setIsAdding(false);
  // Meanwhile it may have been canceled, or somebody signed up on another phone.
  const problem = isBusy || payment.isOver ? '' : getSignUpProblem(event);
  const leave = () => {
    payment.leave();
    props.onLeftInDoubt();
  };

  return (
    <>
      <DialogCard title={event.name} isVisible={isVisible} isBusy={isBusy} onClose={onClose}>
        <EventSummary event={event} />
        {party.guests.map((guest, index) => (
          <GuestItem
            key={index}
            guest={guest}
            index={index}
            onDelete={() => party.removeGuest(index)}
          />
        ))}
        {isAdding && event.collectGuestsInfo ? (
          // Whoever is still being typed isn't on the list: that comes first.
          <AddGuest
            onAdd={(guest) => {
              party.addGuest(guest);
              stopAdding();
            }}
            onCancel={stopAdding}
          />
        ) : (
          <>
            {isAdding ? (
              <GuestCount party={party} onClose={stopAdding} />
            ) : (
              party.canAddGuests && (
                <Button light size="medium" onPress={() => setIsAdding(true)}>
                  Add Guest
                </Button>
              )
            )}
            <AddHouseholdMembers party={party} />
            {/* Who was counted or chosen isn't in sight any more, but takes seats and costs money. */}
            {party.people > 1 && <Text size="large">{`For ${party.people} people`}</Text>}
            {party.price && (
              <Text size="large">
                {card
                  ? `This event costs ${party.price}. We will charge this amount from your card on file.`
                  : `This event costs ${party.price} to attend. Please provide your credit card info.`}
              </Text>
            )}
            {party.price && !card && (
              <CardField onChange={signUp.onCardChange} isDisabled={isBusy} />
            )}
            {problem || error ? (
              <Text accessibilityRole="alert" style={{ color: ERROR_COLOR }}>
                {problem || error}
              </Text>
            ) : null}
            <Button
              size="large"
              loading={isBusy}
              disabled={payment.isOver || problem !== ''}
              onPress={() => signUp.confirm(party.request)}
            >
              Confirm
            </Button>
            <Button transparent size="medium" disabled={isBusy} onPress={onClose}>
              Cancel
            </Button>
          </>
        )}
      </DialogCard>
      <PaymentDialog payment={{ ...payment, leave }} />
    </>
  );
}
