import { FormField } from '@/components/forms/FormField';
import type { Form } from '@/core/forms/useForm';
import type { Proof } from './submitProof';

/** A text that proves an activity. */
export const TextActivityForm = ({ form }: { form: Form<Proof> }) => (
  <FormField
    form={form}
    name="text"
    inputType="textarea"
    accessibilityLabel="Activity Approval Text"
    placeholder="Enter your approval text here"
    numberOfLines={2}
    maxLength={1024}
    testID="activityApprovalText"
  />
);
