import { View } from 'react-native';
import { FormField } from '@/components/forms/FormField';
import { SendButton } from '@/components/forms/SendButton';
import { useForm } from '@/core/forms/useForm';
import type { Step } from '../../vendors/loginWindow';
import type { Question } from '../../vendors/vendor';

type Props = { step: Step; fields: NonNullable<Question['fields']> };

/** What a vendor wants to know: an address and a password, or a code. */
export function DynamicAuthForms({ step, fields }: Props) {
  const names = fields.map(({ placeholder }) => placeholder);
  const form = useForm<Record<string, string>>({
    initialValues: Object.fromEntries(names.map((name) => [name, ''])),
    draft: null,
    canSend: ({ values }) => names.every((name) => values[name]),
    onSubmit: async (values) => step.answer(names.map((name) => values[name])),
  });

  return (
    <View>
      {fields.map(({ placeholder, isSecret, isEmail }, index) => (
        <FormField
          key={placeholder}
          form={form}
          name={placeholder}
          next={names[index + 1]}
          sends={index === names.length - 1}
          placeholder={placeholder}
          secureTextEntry={isSecret}
          inputMode={isEmail ? 'email' : 'text'}
          autoCapitalize="none"
          autoCorrect={false}
          maxLength={50}
          isDisabled={step.isBusy}
        />
      ))}
      <SendButton form={form} size="medium" loading={step.isBusy}>
        Log in
      </SendButton>
    </View>
  );
}
