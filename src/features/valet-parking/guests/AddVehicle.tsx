import { FormPage } from '@/components/forms/FormPage';
import { SendButton } from '@/components/forms/SendButton';
import { showMessage } from '@/core/flashMessage';
import { usePlaceOfNew } from '@/core/forms/drafts';
import { useForm } from '@/core/forms/useForm';
import { leave, type ScreenProps } from '@/core/navigation';
import { whenLostOn } from '@/core/navigation/whenLostOn';
import { sendIfMissing } from '@/core/requests/sendIfMissing';
import { createFormData } from '@/core/utils/formData';
import { getGuestsVehicles, registerGuestNewVehicle } from '../api';
import type { VehiclePhoto } from '../records';
import { PlateRow } from '../vehicle/PlateRow';
import { VehicleFields } from '../vehicle/VehicleFields';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_PARKING_ADD_VEHICLE: { guestId: number };
  }
}

const TRY_AGAIN = 'No answer came. Please try again: no vehicle is added twice.';
const LOOK = 'We don’t know whether the vehicle was added. Please look at the guest’s vehicles.';

/** Makes a guest's car known to the valets. */
export function AddVehicle({ navigation, route }: ScreenProps<'APP_PARKING_ADD_VEHICLE'>) {
  const { guestId } = route.params;
  const draft = usePlaceOfNew(`guest ${guestId}: new vehicle`);
  const form = useForm({
    // They are sent in this order.
    initialValues: { licensePlate: '', make: '', model: '', color: '', photo: '' as VehiclePhoto },
    draft,
    canSend: ({ values }) => values.licensePlate.trim() !== '',
    // Android may end the app behind the camera: the plate comes back with the photo.
    isUnsaved: ({ isChanged }) => isChanged,
    onSubmit: async (values) => {
      const isThere = async () => {
        const { data } = await getGuestsVehicles(guestId);
        return data.some((one) => one.licensePlate === values.licensePlate.trim());
      };
      const body = createFormData({ clientGuestId: guestId, ...values });
      await sendIfMissing(draft, () => registerGuestNewVehicle(body), isThere).catch(
        whenLostOn(navigation, TRY_AGAIN, LOOK),
      );
      showMessage({ type: 'success', message: 'New vehicle added correctly for guest' });
      leave(navigation);
    },
  });

  return (
    <FormPage footer={<SendButton form={form}>Add New Vehicle</SendButton>}>
      <PlateRow form={form} />
      <VehicleFields form={form} />
    </FormPage>
  );
}
