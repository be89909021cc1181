import { StyleSheet } from 'react-native';
import { Input, type InputProps } from '@/components/Input';
import type { Form } from '@/core/forms/useForm';

type Props<Name extends string> = InputProps & { form: Form<Record<Name, string>>; name: Name };

/** A text field of an edit form, with its value, its error and room for that error. */
export function ProfileField<Name extends string>({ form, name, ...field }: Props<Name>) {
  const error = form.shownError(name);
  return (
    <Input
      testID={name}
      value={form.values[name]}
      onChangeText={form.handleChange(name)}
      onBlur={() => form.setFieldTouched(name)}
      onSubmitEditing={form.handleSubmit}
      isDisabled={form.isSubmitting}
      returnKeyType="done"
      maxLength={100}
      invalid={Boolean(error)}
      hint={error}
      containerStyle={styles.field}
      {...field}
    />
  );
}

const styles = StyleSheet.create({ field: { marginBottom: 28 } });
