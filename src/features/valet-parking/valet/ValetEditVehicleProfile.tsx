import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { FormPage } from '@/components/forms/FormPage';
import { SendButton } from '@/components/forms/SendButton';
import { COLOR_GREY_300, SPACE } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { useForm } from '@/core/forms/useForm';
import type { ScreenProps } from '@/core/navigation';
import { bareNumber } from '@/core/utils/phone';
import { useSaveVehicle } from '../data/useSaveVehicle';
import type { ValetVehicle, VehiclePhoto } from '../records';
import { PlateRow } from '../vehicle/PlateRow';
import { TextRow } from '../vehicle/TextRow';
import { VehicleFields } from '../vehicle/VehicleFields';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_VALET_EDIT_VEHICLE_PROFILE: {
      /** "Create" completes a car that has just been taken in. */
      mode: 'Edit' | 'Create';
      vehicle: ValetVehicle;
      /** Where the form leads when it is done, if not one step back. */
      onReturn?: () => void;
    };
  }
}

const valuesOf = (vehicle: ValetVehicle) => ({
  phone: String(vehicle.phone ?? ''),
  visitorName: vehicle.visitorName ?? '',
  licensePlate: vehicle.licensePlate ?? '',
  color: vehicle.color ?? '',
  make: vehicle.make ?? '',
  model: vehicle.model ?? '',
  photo: vehicle.photo as VehiclePhoto,
  residentName: vehicle.residentName ?? '',
  residentUnit: vehicle.residentUnit ?? '',
});

/** The details of a car, and for whom it is here. */
export function ValetEditVehicleProfile({
  navigation,
  route,
}: ScreenProps<'APP_VALET_EDIT_VEHICLE_PROFILE'>) {
  const { mode, vehicle, onReturn = navigation.goBack } = route.params;
  const isEditing = mode === 'Edit';
  const initialValues = valuesOf(vehicle);
  const saveVehicle = useSaveVehicle(vehicle);
  /** The rest stays as the server writes it. */
  const changesIn = (values: typeof initialValues) =>
    Object.fromEntries(
      Object.entries(values).filter(
        ([name, value]) => value !== initialValues[name as keyof typeof values],
      ),
    );

  const form = useForm({
    initialValues,
    draft: `vehicle ${vehicle.id}: profile`,
    // Android may end the app behind the camera: what was typed comes back with the photo.
    isUnsaved: ({ isChanged }) => isChanged,
    canSend: ({ values }) => !isEditing || (values.phone !== '' && values.licensePlate !== ''),
    onSubmit: async (values, shown) => {
      await saveVehicle(changesIn(values), changesIn(shown));
      const isHere = navigation.isFocused();
      const name = isHere ? 'Vehicle' : vehicle.licensePlate;
      const end = isEditing ? 'profile updated!' : 'was successfully checked in!';
      showMessage({ type: 'success', message: `${name} ${end}` });
      if (isHere) onReturn();
    },
  });

  return (
    <FormPage
      footerStyle={styles.footer}
      footer={
        <>
          <Button
            isWayOut
            bordered
            size="large"
            loading={form.isSubmitting}
            onPress={onReturn}
            style={styles.button}
          >
            {isEditing ? 'Back' : 'Skip'}
          </Button>
          <SendButton form={form} style={styles.button}>
            {isEditing ? 'Done' : 'Save'}
          </SendButton>
        </>
      }
    >
      {isEditing && (
        <TextRow
          form={form}
          name="phone"
          next="visitorName"
          label="Visitor Phone Number"
          isOptional={false}
          placeholder="Enter phone number"
          inputMode="numeric"
          // With its brackets and blanks a pasted number would lose its end, and find nobody.
          onChangeText={(text) => form.setFieldValue('phone', bareNumber(text, form.values.phone))}
        />
      )}
      <TextRow
        form={form}
        name="visitorName"
        next={isEditing ? 'licensePlate' : 'color'}
        label="Visitor Name"
        placeholder="Enter visitor name"
        maxLength={50}
      />
      {isEditing && <PlateRow form={form} />}
      <VehicleFields form={form} />
      <View>
        <TextRow
          form={form}
          name="residentName"
          label="Resident Name"
          placeholder="Enter resident name"
          readOnly
          style={styles.readOnly}
        />
        <TextRow
          form={form}
          name="residentUnit"
          label="Resident Unit Number"
          placeholder="Enter resident unit number"
          readOnly
          style={styles.readOnly}
        />
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  // Side by side: the keyboard leaves little room.
  footer: { flexDirection: 'row', gap: SPACE.medium },
  button: { flex: 1 },
  readOnly: { backgroundColor: COLOR_GREY_300 },
});
