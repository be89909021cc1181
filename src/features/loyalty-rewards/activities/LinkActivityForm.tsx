import { FormField } from '@/components/forms/FormField';
import type { Form } from '@/core/forms/useForm';
import type { Proof } from './submitProof';

/** A link that proves an activity. */
export const LinkActivityForm = ({ form }: { form: Form<Proof> }) => (
  <FormField
    form={form}
    name="text"
    accessibilityLabel="Provide Approval Link"
    placeholder="Enter link"
    maxLength={256}
    autoCapitalize="none"
    autoCorrect={false}
    // The return key only closes the keyboard.
    onSubmitEditing={undefined}
    testID="activityApprovalLink"
  />
);
