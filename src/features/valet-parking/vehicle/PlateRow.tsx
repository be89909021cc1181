import type { Form } from '@/core/forms/useForm';
import { TextRow } from './TextRow';

type Props = { form: Form<{ licensePlate: string; color: string }> };

/** By its plate a car is found again. */
export const PlateRow = ({ form }: Props) => (
  <TextRow
    form={form}
    name="licensePlate"
    next="color"
    label="License Plate Number"
    isOptional={false}
    placeholder="Enter license plate number"
    autoCorrect={false}
    maxLength={10}
  />
);
