import { StyleSheet } from 'react-native';
import { Input, type InputProps } from '@/components/Input';
import type { SignUpValues } from './forms';
import type { StepForm } from './useStepForm';

type TextField = Exclude<keyof SignUpValues, 'isChecked' | 'avatar'>;
type Props = Omit<InputProps, 'ref'> & {
  form: StepForm;
  name: TextField;
  /** Where the keyboard's return key leads. The last field has none and sends the form. */
  next?: TextField;
};

/** A text field of a step, with its value, its error and room for that error. */
export function StepField({ form, name, next, containerStyle, ...field }: Props) {
  const { inputsRef } = form;
  const error = form.shownError(name);

  return (
    <Input
      ref={(input) => {
        inputsRef.current[name] = input;
      }}
      testID={name}
      value={form.values[name]}
      onChangeText={form.handleChange(name)}
      onBlur={() => form.setFieldTouched(name)}
      onSubmitEditing={() => (next ? inputsRef.current[next]?.focus() : form.handleSubmit())}
      // The keyboard stays up while it moves on.
      submitBehavior={next ? 'submit' : 'blurAndSubmit'}
      returnKeyType={next ? 'next' : 'done'}
      invalid={Boolean(error)}
      hint={error}
      maxLength={100}
      containerStyle={[styles.field, containerStyle]}
      hintStyles={styles.hint}
      {...field}
    />
  );
}

const styles = StyleSheet.create({
  field: { marginBottom: 4 },
  // Under half a row an error takes two lines; then the fields below make room.
  hint: { position: 'relative', bottom: 0, minHeight: 20 },
});
