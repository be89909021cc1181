import { Input, type InputProps } from '@/components/Input';

type Props = Pick<
  InputProps,
  'value' | 'onChangeText' | 'onBlur' | 'onSubmitEditing' | 'returnKeyType' | 'submitBehavior'
> & { error?: string };

/** The field for the address of an account. */
export const EmailField = ({ error, ...field }: Props) => (
  <Input
    testID="email"
    label="Email"
    placeholder="name@example.com"
    invalid={Boolean(error)}
    hint={error}
    autoComplete="email"
    autoCorrect={false}
    autoCapitalize="none"
    inputMode="email"
    // Phones offer the addresses of stored accounts for it, and store a new one with its password.
    textContentType="username"
    {...field}
  />
);
