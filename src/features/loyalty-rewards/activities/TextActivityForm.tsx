import { FormField } from '@/components/forms/FormField';
import type { Form } from '@/core/forms/useForm';

/** A text that proves an activity. */
export const TextActivityForm = ({ form }: { form: Form<{ proof: string }> }) => (
  <FormField
    form={form}
    name="proof"
    inputType="textarea"
    accessibilityLabel="Activity Approval Text"
    placeholder="Enter your approval text here"
    numberOfLines={2}
    maxLength={1024}
    testID="activityApprovalText"
  />
);
