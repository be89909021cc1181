import { useContext } from 'react';
import { ShowField } from '@/components/forms/FormPage';
import { Input, type InputProps } from '@/components/forms/Input';

/** A field of a `FormPage` that belongs to no form: the page brings it into sight above the keyboard. */
export function ShownInput({ onFocus, onBlur, ...field }: InputProps) {
  const showField = useContext(ShowField);
  return (
    <Input
      {...field}
      onFocus={(event) => {
        if (typeof event.currentTarget === 'object') showField(event.currentTarget);
        onFocus?.(event);
      }}
      onBlur={() => {
        showField(null);
        onBlur?.();
      }}
    />
  );
}
