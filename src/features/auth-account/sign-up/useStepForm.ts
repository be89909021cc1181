import { useRef, type ComponentRef } from 'react';
import type { TextInput } from 'react-native';
import { hideMessage, showMessage } from '@/core/flashMessage';
import type { Schema } from '@/core/forms/schema';
import { useForm } from '@/core/forms/useForm';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { changeSignUpDraft, selectSignUpDraft } from './draft';
import type { SignUpValues } from './forms';

type Inputs = Partial<Record<keyof SignUpValues, ComponentRef<typeof TextInput> | null>>;

/** The form of one step. It begins with what the draft holds and writes every change back to it. */
export function useStepForm(
  schema: Schema<SignUpValues>,
  onSubmit: (values: SignUpValues) => Promise<unknown>,
) {
  const dispatch = useAppDispatch();
  const form = useForm({ initialValues: useAppSelector(selectSignUpDraft), schema, onSubmit });
  /** The keyboard's return key moves on from field to field. */
  const inputsRef = useRef<Inputs>({});

  const setFieldValue: typeof form.setFieldValue = (field, value) => {
    // A warning speaks of what stood there before.
    hideMessage();
    dispatch(changeSignUpDraft({ [field]: value }));
    form.setFieldValue(field, value);
  };
  const handleChange = (field: keyof SignUpValues) => (text: string) => setFieldValue(field, text);

  /** What still has to be filled in may be out of sight: the first of it is shown. */
  const handleSubmit = () => {
    const [field, message] = Object.entries(form.errors)[0] ?? [];
    const input = inputsRef.current[field as keyof SignUpValues];
    if (input) input.focus();
    else if (message) showMessage({ type: 'warning', message });
    return form.handleSubmit();
  };
  return { ...form, setFieldValue, handleChange, handleSubmit, inputsRef };
}

export type StepForm = ReturnType<typeof useStepForm>;
