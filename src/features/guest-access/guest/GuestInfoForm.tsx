import { FormField } from '@/components/forms/FormField';
import { GuestContentContainer } from '@/components/forms/GuestContentContainer';
import { SendButton } from '@/components/forms/SendButton';
import { atLeast } from '@/core/forms/rules';
import { useForm } from '@/core/forms/useForm';
import { maskPhone } from '@/core/utils/phone';
import { aboutGuest, guestValidation } from '../data/guestValues';
import type { StepProps } from './step';

/** Nobody is reached by a number that lacks its last digit. */
const whole = atLeast(21, 'Invalid phone number format');

/** What the longest e-mail address has. */
const LONGEST_EMAIL = 254;

/** The name of a guest, and how to reach them. */
export function GuestInfoForm({ params: { guest, onGoBack }, goBack }: StepProps) {
  const { name, email, phone, company, keyAccess } = guest;
  const form = useForm({
    initialValues: { name, email, phone, company, keyAccess },
    schema: {
      name: guestValidation.name,
      email: guestValidation.email,
      phone: [...guestValidation.phone, (text, values) => text !== phone && whole(text, values)],
    },
    canSend: ({ isChanged, isValid }) => isChanged && isValid,
    isUnsaved: ({ isChanged }) => isChanged,
    draft: `${aboutGuest(guest)}: contact`,
    onSubmit: async ({ keyAccess: _known, ...changes }) => {
      onGoBack?.(changes);
      goBack();
    },
  });
  const need = keyAccess ? '(required)' : '(optional)';

  return (
    <GuestContentContainer
      content={
        <>
          <FormField form={form} name="name" next="email" placeholder="Name" maxLength={30} />
          <FormField
            form={form}
            name="email"
            next="phone"
            placeholder={`Email ${need}`}
            inputMode="email"
            autoComplete="email"
            autoCapitalize="none"
            autoCorrect={false}
            maxLength={LONGEST_EMAIL}
          />
          <FormField
            form={form}
            name="phone"
            next="company"
            placeholder={`Phone Number ${need}`}
            inputMode="numeric"
            onChangeText={(text) => form.setFieldValue('phone', maskPhone(text))}
          />
          <FormField form={form} name="company" placeholder="Company (optional)" maxLength={100} />
        </>
      }
      footer={<SendButton form={form}>Done</SendButton>}
    />
  );
}
