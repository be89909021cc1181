import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { FormPage } from '@/components/forms/FormPage';
import { Input } from '@/components/forms/Input';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, ROW_LINE, SPACE } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import type { GuestRecord } from '@/features/guest-access/records';
import { selectGuests } from '@/features/guest-access/state/guests';
import { useGuestVehicles } from '../data/useParking';
import { NothingBox } from '../vehicle/NothingBox';
import { GuestVehicles } from './GuestVehicles';
import { usePhoneField } from './usePhoneField';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_PARKING_GUEST_INFO: {
      guestData: GuestRecord;
      /** What the header's arrow does, if not one step back. */
      onReturn?: () => void;
    };
  }
}

/** The phone and the cars by which the valets know a guest. */
export function GuestParkingInfo({ navigation, route }: ScreenProps<'APP_PARKING_GUEST_INFO'>) {
  const { guestData } = route.params;
  // It may have been changed since it was opened.
  const guest = useAppSelector(selectGuests).find(({ id }) => id === guestData.id) ?? guestData;
  const phone = usePhoneField(guest);
  const { data: vehicles, error, reload } = useGuestVehicles(guest.id);

  return (
    <FormPage contentStyle={styles.content}>
      <Text size="title" accessibilityRole="header" style={styles.title}>
        {guest.name || '-'}
      </Text>
      <Input
        label="Guest Phone Number"
        inputMode="numeric"
        returnKeyType="done"
        value={phone.text}
        onChangeText={phone.change}
        onBlur={phone.save}
      />
      <View style={ROW_LINE} />
      <Text size="heading" accessibilityRole="header" style={styles.title}>
        Guest Vehicles
      </Text>
      {!vehicles && (error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />)}
      {vehicles && vehicles.length > 0 && <GuestVehicles guestId={guest.id} vehicles={vehicles} />}
      {vehicles?.length === 0 && (
        <NothingBox
          title="No Vehicles Added"
          text="There have not been any vehicles added to the guest parking profile yet"
        />
      )}
      {vehicles && (
        <Button
          size="large"
          style={styles.add}
          onPress={() =>
            navigation.navigate(SCREEN_NAMES.APP_PARKING_ADD_VEHICLE, { guestId: guest.id })
          }
        >
          <PlusIcon size={18} color={COLOR_BASE_WHITE} />
          Add New Vehicle
        </Button>
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACE.medium },
  title: { fontWeight: '600' },
  add: { gap: SPACE.small },
});
