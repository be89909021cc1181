import { useNavigation } from '@react-navigation/native';
import { ArrowsClockwiseIcon } from 'phosphor-react-native/src/icons/ArrowsClockwise';
import { CopyIcon } from 'phosphor-react-native/src/icons/Copy';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { useQuestion } from '@/components/dialogs/useQuestion';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { COLOR_PRIMARY, SPACE } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import { clipboard } from '@/platform/clipboard';
import { requestVehicle, sendPaymentLink } from '../api';
import { parkingLink } from '../data/parkingLink';
import { NEXT_STEPS } from '../data/vehicle';
import type { ValetAction, ValetVehicle } from '../records';

type Props = {
  vehicle: ValetVehicle;
  /** The building asks its residents for nothing. */
  isFree: boolean;
  isPaymentRequired?: boolean;
  isLoading: boolean;
  reload: () => Promise<unknown>;
};

/** The next step of a car on its way in and out, and how its visitor comes to pay. */
export function ValetActions({ vehicle, isFree, isPaymentRequired, isLoading, reload }: Props) {
  const navigation = useNavigation<ScreenNavigation>();
  const { status, paid, licensePlate, ticketNumber } = vehicle;
  const { label, action } = NEXT_STEPS[status] ?? {};

  const step = useSubmit((next: ValetAction) => requestVehicle(vehicle, next), {
    done: `${licensePlate}: “${label}” is done.`,
  });
  // "Check In Vehicle" then stands where "Checkout" was: one press too many would bring the car back.
  const [wasHere, setWasHere] = useState(false);
  if (status !== 'checked-out' && !wasHere) setWasHere(true);
  const hasLeft = wasHere && status === 'checked-out';
  const comeback = useQuestion(() => requestVehicle(vehicle, 'check-in'));

  const link = useSubmit(async () => {
    await sendPaymentLink(vehicle);
    // A known car keeps the number that it came with before, whoever has brought it today.
    const whom = vehicle.phone ? ` to ${vehicle.phone}` : '';
    showMessage({ type: 'success', message: `Payment link sent${whom}.` });
  });
  const copying = useSubmit(async () => {
    await clipboard.copy(parkingLink(ticketNumber));
    showMessage({ type: 'info', message: 'Copied to clipboard!' });
  });
  const edit = () =>
    navigation.navigate(SCREEN_NAMES.APP_VALET_EDIT_VEHICLE_PROFILE, { mode: 'Edit', vehicle });

  const isBusy = isLoading || step.isSubmitting || link.isSubmitting;
  // Whoever drives away without paying can't be asked any more.
  const isToPay = !paid && (status === 'checked-in' || (status !== 'checked-out' && !isFree));
  const isHeldBack =
    !paid && !isFree && (status === 'arrived' || (status === 'checked-in' && isPaymentRequired));

  return (
    <ScrollViewFooter style={styles.footer}>
      {isToPay && (
        <View style={styles.row}>
          <Button bordered size="medium" style={styles.wide} loading={isBusy} onPress={link.submit}>
            Send Payment Link
          </Button>
          <Button
            bordered
            size="medium"
            accessibilityLabel="Copy payment link"
            style={styles.icon}
            disabled={isBusy}
            onPress={copying.submit}
          >
            <CopyIcon size={20} color={COLOR_PRIMARY} />
          </Button>
        </View>
      )}
      <View style={styles.row}>
        <Button bordered size="medium" style={styles.wide} loading={isBusy} onPress={edit}>
          Edit
        </Button>
        <Button
          bordered
          size="medium"
          accessibilityLabel="Reload"
          style={styles.icon}
          disabled={isBusy}
          onPress={reload}
        >
          <ArrowsClockwiseIcon size={20} color={COLOR_PRIMARY} />
        </Button>
      </View>
      <Button
        size="large"
        loading={isBusy}
        disabled={isHeldBack}
        onPress={() => (hasLeft ? comeback.ask() : action && step.submit(action))}
      >
        {label}
      </Button>
      <ConfirmationModal
        {...comeback.dialog}
        contentText={`${licensePlate} has left. Has it come back?`}
        confirmButtonText="Check in"
      />
    </ScrollViewFooter>
  );
}

const styles = StyleSheet.create({
  footer: { gap: SPACE.small },
  row: { flexDirection: 'row', gap: SPACE.small },
  wide: { flex: 1 },
  icon: { width: 52 },
});
