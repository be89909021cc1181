import { useState } from 'react';
import { Button } from '@/components/Button';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { CardField } from '@/components/payments/CardField';
import { PaymentDialog } from '@/components/payments/PaymentDialog';
import { Text } from '@/components/Text';
import { ERROR_COLOR } from '@/components/theme/tokens';
import { useNow } from '@/core/time/clock';
import { getSignUpProblem } from '../../data/signUpProblem';
import type { EventRecord } from '../../records';
import { EventSummary } from '../Fact';
import { AddGuest } from './AddGuest';
import { AddHouseholdMembers } from './AddHouseholdMembers';
import { GuestCount } from './GuestCount';
import { GuestItem } from './GuestItem';
import type { useFreeSignUp } from './useFreeSignUp';
import { usePaidSignUp } from './usePaidSignUp';
import type { Party } from './useParty';

type Props = {
  event: EventRecord;
  party: Party;
  isVisible: boolean;
  /** Sends the sign-up for what costs nothing. */
  free: ReturnType<typeof useFreeSignUp>;
  onClose: () => void;
  /** They have read that nobody knows what became of their payment. */
  onLeftInDoubt: () => void;
  onSignedUp: () => void;
};

/** Who comes, what it costs, and the sign-up itself. */
export function EventConfirmationModal({ event, party, free, onClose, ...props }: Props) {
  const now = useNow();
  const [isAdding, setIsAdding] = useState(false);
  const { payment, card, error, ...paid } = usePaidSignUp(event, party, props.onSignedUp);
  const isBusy = free.isSubmitting || payment.isSending;
  const stopAdding = () => setIsAdding(false);
  /** Whoever is still being typed isn't on the list: that comes first. */
  const isTyping = isAdding && event.collectGuestsInfo;
  // Meanwhile it may have been canceled, or they have signed up on another phone.
  const isOpen = props.isVisible && !isBusy && !payment.isOver;
  const problem = isOpen ? getSignUpProblem(event, now) : '';
  const close = () => {
    payment.close();
    props.onLeftInDoubt();
  };

  return (
    <>
      <DialogCard
        title={event.name}
        isVisible={props.isVisible}
        isBusy={free.isSubmitting}
        onClose={onClose}
      >
        <EventSummary event={event} />
        {party.guests.map((guest, index) => (
          <GuestItem
            key={index}
            guest={guest}
            index={index}
            onDelete={() => party.removeGuest(index)}
          />
        ))}
        {isTyping ? (
          <AddGuest
            draft={`event ${event.id}: new guest`}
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
          </>
        )}
        {/* Who was counted or chosen isn't in sight any more, but takes seats and costs money. */}
        {party.people > 1 && <Text size="large">{`For ${party.people} people`}</Text>}
        {party.price && (
          <Text size="large">
            {card
              ? `This event costs ${party.price}. We will charge this amount from your card on file.`
              : `This event costs ${party.price} to attend. Please provide your credit card info.`}
          </Text>
        )}
        {/* It stays while a guest is typed: a card that has gone from sight is gone. */}
        {party.price && !card && <CardField onChange={paid.onCardChange} isDisabled={isBusy} />}
        {!isTyping && (
          <>
            {problem || error ? (
              <Text accessibilityRole="alert" style={{ color: ERROR_COLOR }}>
                {problem || error}
              </Text>
            ) : null}
            <Button
              size="large"
              loading={isBusy}
              disabled={payment.isOver || problem !== ''}
              onPress={() => void (event.cost > 0 ? paid.pay : free.submit)(party.request)}
            >
              Confirm
            </Button>
            <Button isWayOut transparent size="medium" onPress={onClose}>
              Cancel
            </Button>
          </>
        )}
      </DialogCard>
      <PaymentDialog payment={{ ...payment, close }} />
    </>
  );
}
