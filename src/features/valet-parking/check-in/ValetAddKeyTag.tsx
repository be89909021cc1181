import { Keyboard, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { FormField } from '@/components/forms/FormField';
import { FormPage } from '@/components/forms/FormPage';
import { SendButton } from '@/components/forms/SendButton';
import { SPACE } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { useForm } from '@/core/forms/useForm';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { unlessDone } from '@/core/requests/failures';
import { findVehicle, updateTicketKeyTag } from '../api';
import type { ValetVehicle } from '../records';
import { wayBack } from './wayBack';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_VALET_ADD_KEY_TAG: { vehicleData: ValetVehicle; onReturn?: () => void };
  }
}

/** Notes which tag hangs on the car's key, and goes on to the car's details. */
export function ValetAddKeyTag({ navigation, route }: ScreenProps<'APP_VALET_ADD_KEY_TAG'>) {
  const { vehicleData } = route.params;
  const { ticketId } = vehicleData;

  const openForm = (vehicle: ValetVehicle) =>
    navigation.navigate(SCREEN_NAMES.APP_VALET_EDIT_VEHICLE_PROFILE, {
      mode: 'Create',
      vehicle,
      onReturn: wayBack(navigation, 2),
    });
  const form = useForm({
    initialValues: { keyTag: '' },
    draft: null,
    canSend: ({ values }) => values.keyTag !== '' && Boolean(ticketId),
    onSubmit: async ({ keyTag }) => {
      Keyboard.dismiss();
      await updateTicketKeyTag(Number(ticketId), keyTag).catch(
        unlessDone(async () => (await findVehicle(vehicleData))?.keyTag === Number(keyTag)),
      );
      if (navigation.isFocused()) return openForm({ ...vehicleData, keyTag: Number(keyTag) });
      const message = `${vehicleData.licensePlate} has the key tag ${Number(keyTag)}.`;
      showMessage({ type: 'success', message });
    },
  });

  return (
    <FormPage>
      <FormField
        form={form}
        name="keyTag"
        sends
        label="Key Tag"
        placeholder="Enter up to 4 digits number"
        inputMode="numeric"
        maxLength={4}
        autoCorrect={false}
        autoCapitalize="none"
        onChangeText={(text) => form.setFieldValue('keyTag', text.replace(/\D/g, ''))}
      />
      <View style={styles.buttons}>
        <Button
          bordered
          size="large"
          disabled={form.isSubmitting}
          onPress={() => openForm(vehicleData)}
        >
          Skip
        </Button>
        <SendButton form={form}>Assign Key Tag</SendButton>
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({ buttons: { gap: SPACE.medium } });
