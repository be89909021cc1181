import type { Form } from '@/core/forms/useForm';
import type { VehicleDetails } from '../records';
import { MakeField } from './MakeField';
import { PhotoField } from './PhotoField';
import { TextRow } from './TextRow';

/** What is good to know of any car. */
export const VehicleFields = ({ form }: { form: Form<VehicleDetails> }) => (
  <>
    <TextRow
      form={form}
      name="color"
      next="model"
      label="Color"
      placeholder="Enter color"
      maxLength={15}
    />
    <MakeField
      make={form.values.make}
      onChange={(make) => form.setValues({ make })}
      isDisabled={form.isSubmitting}
    />
    <TextRow
      form={form}
      name="model"
      label="Model"
      placeholder="Enter vehicle model"
      maxLength={20}
    />
    <PhotoField
      photo={form.values.photo}
      onChange={(photo) => form.setValues({ photo })}
      isBusy={form.isSubmitting}
    />
  </>
);
