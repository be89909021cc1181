import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { FormField } from '@/components/forms/FormField';
import { FieldLabel } from './FieldLabel';

type Props<Values extends object> = ComponentProps<typeof FormField<Values>> & {
  label: string;
  isOptional?: boolean;
};

/** A text field of a car's form, under its label. */
export const TextRow = <Values extends object>({ label, isOptional, ...field }: Props<Values>) => (
  <View>
    <FieldLabel isOptional={isOptional}>{label}</FieldLabel>
    <FormField accessibilityLabel={label} {...field} />
  </View>
);
