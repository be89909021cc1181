import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Input } from '@/components/forms/Input';
import { HtmlText } from '@/components/html/HtmlText';
import { MultiChoiceList } from '@/components/pickers/MultiChoiceList';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { listOf } from '@/core/api/lists';
import type { TaskInput } from '../../records';
import { valuesOf, type AnswerValue } from './answers';
import { DocumentsPicker } from './DocumentsPicker';
import { ProviderCards } from './ProviderCards';
import { RepeatedForm, type EntryActions } from './RepeatedForm';

type Update = (value: string | AnswerValue[]) => void;

/** An input of the task's form. */
export function getProperComponent(
  input: TaskInput,
  { update, ...entries }: EntryActions & { update: Update },
) {
  switch (input.inputType) {
    case 'providers_info':
      return <ProviderCards key={input.id} providers={listOf(input.providersInfo)} />;
    case 'text_info':
      return input.textInfo ? <HtmlText key={input.id} html={input.textInfo} size="large" /> : null;
    case 'form':
      return <RepeatedForm key={input.id} form={input} {...entries} />;
    default:
      return <Field key={input.id} input={input} values={valuesOf(input)} update={update} />;
  }
}

/** A field of one entry of a repeated form, which knows the plain fields only. */
export const getProperNestedComponent = (field: TaskInput, entry: number, update: Update) => (
  <Field key={field.id} input={field} values={valuesOf(field, entry)} update={update} />
);

type FieldProps = { input: TaskInput; values: AnswerValue[]; update: Update };

function Field({ input, values, update }: FieldProps) {
  const { inputType, taskLabel } = input;
  const text = {
    accessibilityLabel: taskLabel,
    placeholder: 'Provide answer here',
    value: typeof values[0] === 'string' ? values[0] : '',
    onChangeText: update,
    containerStyle: styles.field,
  };
  switch (inputType) {
    case 'short_answer':
      return (
        <Labelled input={input}>
          <Input {...text} maxLength={60} returnKeyType="done" />
        </Labelled>
      );
    case 'long_answer':
      return (
        <Labelled input={input}>
          <Input {...text} maxLength={200} inputType="textarea" returnKeyType={undefined} />
        </Labelled>
      );
    case 'single_choice':
    case 'multiple_choice':
      return (
        <Labelled input={input}>
          <Choice input={input} values={values} update={update} />
        </Labelled>
      );
    case 'file_upload':
      return (
        <Labelled input={input}>
          <DocumentsPicker label={taskLabel} files={values} onLoadFiles={update} />
        </Labelled>
      );
    default:
      return null;
  }
}

function Choice({ input, values, update }: FieldProps) {
  const options = listOf(input.options).map((text, id) => ({ id, label: text, value: text }));
  return (
    <MultiChoiceList
      data={options}
      multiselect={input.inputType === 'multiple_choice'}
      // In the order in which they were ticked.
      selectedOptions={values.flatMap((value) => options.find((one) => one.value === value) ?? [])}
      onSelectCallback={(chosen) => {
        const next = chosen.map(({ value }) => value);
        // The list also tells what it was given.
        if (JSON.stringify(next) !== JSON.stringify(values)) update(next);
      }}
    />
  );
}

const Labelled = ({ input, children }: { input: TaskInput; children: ReactNode }) => (
  <View style={styles.labelled}>
    <Text size="large" style={styles.label}>
      {input.taskLabel}
      {input.isRequired && '*'}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  labelled: { gap: SPACE.small },
  label: { fontWeight: '500' },
  field: { marginTop: 0, marginBottom: 0 },
});
