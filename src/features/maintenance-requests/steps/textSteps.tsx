import { StyleSheet, type TextInputProps } from 'react-native';
import { FormField } from '@/components/forms/FormField';
import { GuestContentContainer } from '@/components/forms/GuestContentContainer';
import { SendButton } from '@/components/forms/SendButton';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { useForm } from '@/core/forms/useForm';
import type { StepProps } from './step';

type Props = StepProps &
  Pick<TextInputProps, 'maxLength' | 'submitBehavior' | 'returnKeyType'> & {
    field: 'description' | 'briefDescription' | 'entryNote';
    placeholder: string;
    heading?: string;
    isOneLine?: boolean;
    /** In the button's test id. */
    name?: string;
    /** How long the text may be, and what is said of a longer one. */
    limit?: [length: number, tooLong: string];
  };

/** A step of the request form that takes a text. */
function TextStep({
  params: { maintenanceRequest, onGoBack },
  goBack,
  field,
  heading,
  isOneLine = false,
  name = field,
  limit: [limit, tooLong] = [Infinity, ''],
  ...input
}: Props) {
  const form = useForm({
    initialValues: { text: maintenanceRequest[field] },
    // The form below has each letter at once, whatever becomes of this page.
    onChange: ({ text = '' }) => text.length <= limit && onGoBack({ [field]: text }),
    isUnsaved: ({ values }) => values.text.length > limit,
    draft: null,
    onSubmit: async ({ text }) => {
      if (text.length > limit) throw new Error(tooLong);
      onGoBack({ [field]: text });
      goBack();
    },
  });

  return (
    <GuestContentContainer
      content={
        <>
          {heading && (
            <Text size="large" style={styles.heading}>
              {heading}
            </Text>
          )}
          <FormField
            form={form}
            name="text"
            testID={field}
            autoFocus
            inputType={isOneLine ? 'input' : 'textarea'}
            returnKeyType="done"
            submitBehavior="blurAndSubmit"
            // What closes the keyboard in a browser, and keeps the key from beginning a line there.
            blurOnSubmit={input.submitBehavior === undefined}
            onSubmitEditing={() => {}}
            error={form.values.text.length > limit ? tooLong : undefined}
            {...input}
          />
        </>
      }
      footer={
        <SendButton form={form} testID={`DoneButton-${name}`}>
          Done
        </SendButton>
      }
    />
  );
}

export const MaintenanceRequestDescriptionForm = (step: StepProps) => (
  <TextStep
    {...step}
    field="description"
    heading="Tell us more about your issue"
    placeholder="Description"
    maxLength={240}
    limit={[240, 'Description is too long']}
  />
);

export const MaintenanceRequestShortDescriptionForm = (step: StepProps) => (
  <TextStep
    {...step}
    field="briefDescription"
    heading="Subject"
    placeholder="Subject"
    isOneLine
    maxLength={100}
    name="description"
  />
);

export const MaintenanceRequestEntryNoteForm = (step: StepProps) => (
  <TextStep
    {...step}
    field="entryNote"
    placeholder="Entry note"
    limit={[244, 'Entry Note must not exceed 244 characters']}
  />
);

export const MaintenanceRequestBriefDescriptionForm = (step: StepProps) => (
  <TextStep
    {...step}
    field="briefDescription"
    placeholder="Brief description"
    maxLength={35}
    returnKeyType="next"
    submitBehavior="newline"
  />
);

const styles = StyleSheet.create({ heading: { marginVertical: SPACE.small } });
