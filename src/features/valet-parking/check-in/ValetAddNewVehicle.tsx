import { StyleSheet } from 'react-native';
import { FormField } from '@/components/forms/FormField';
import { FormPage } from '@/components/forms/FormPage';
import { SendButton } from '@/components/forms/SendButton';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { useForm } from '@/core/forms/useForm';
import type { ScreenProps } from '@/core/navigation';
import { useCheckInVehicle } from './useCheckInVehicle';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_VALET_ADD_NEW_VEHICLE: { phone: string; onFound?: () => void };
  }
}

/** Asks for the plate of a car that wasn't found by its visitor's phone number. */
export function ValetAddNewVehicle({ route }: ScreenProps<'APP_VALET_ADD_NEW_VEHICLE'>) {
  const { phone, onFound } = route.params;
  const { checkForVehicleByLicense } = useCheckInVehicle();
  const form = useForm({
    initialValues: { licensePlate: '' },
    draft: null,
    canSend: ({ values }) => values.licensePlate !== '',
    onSubmit: async ({ licensePlate }) => {
      if (await checkForVehicleByLicense(licensePlate, phone)) onFound?.();
    },
  });

  return (
    <FormPage>
      {/* It may be mistyped, and the way to pay would go to somebody else. */}
      <Text size="large" style={styles.phone}>
        Visitor phone number: {phone}
      </Text>
      <FormField
        form={form}
        name="licensePlate"
        sends
        label="License plate number"
        placeholder="Enter license plate number"
        maxLength={8}
        autoCorrect={false}
        autoCapitalize="none"
      />
      <SendButton form={form}>Check In Vehicle</SendButton>
    </FormPage>
  );
}

const styles = StyleSheet.create({ phone: { marginBottom: SPACE.medium } });
