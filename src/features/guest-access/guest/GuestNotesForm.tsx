import { FormField } from '@/components/forms/FormField';
import { GuestContentContainer } from '@/components/forms/GuestContentContainer';
import { SendButton } from '@/components/forms/SendButton';
import { useForm } from '@/core/forms/useForm';
import { aboutGuest, guestValidation } from '../data/guestValues';
import type { StepProps } from './step';

/** What whoever opens the door should know. */
export function GuestNotesForm({ params: { guest, onGoBack }, goBack }: StepProps) {
  const form = useForm({
    initialValues: { notes: guest.notes },
    schema: { notes: guestValidation.notes },
    canSend: ({ isChanged, isValid }) => isChanged && isValid,
    isUnsaved: ({ isChanged }) => isChanged,
    draft: `${aboutGuest(guest)}: notes`,
    onSubmit: async (changes) => {
      onGoBack?.(changes);
      goBack();
    },
  });

  return (
    <GuestContentContainer
      content={
        <>
          <FormField
            form={form}
            name="notes"
            inputType="textarea"
            placeholder="Notes"
            maxLength={255}
          />
        </>
      }
      footer={<SendButton form={form}>Done</SendButton>}
    />
  );
}
