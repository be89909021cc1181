import type { StyleProp, ViewStyle } from 'react-native';
import { Input } from '@/components/forms/Input';

type Props = {
  value: string;
  onChangeText: (text: string) => void;
  editable?: boolean;
  error?: string;
  placeholder?: string;
  style?: StyleProp<ViewStyle>;
};

/**
 * What was pasted around a number goes: "Tel: +1 (312) 555-0199" is "+13125550199", also when the
 * field holds the country code already.
 */
function numberIn(text: string) {
  const pasted = text.replace(/^\+\d{0,3}(?=\D*\+)/, '');
  return (/^\D*\+/.test(pasted) ? '+' : '') + pasted.replace(/\D/g, '');
}

export const PhoneNumberInput = ({
  value,
  onChangeText,
  editable = true,
  error,
  placeholder,
  style,
}: Props) => (
  <Input
    testID="phoneNumber"
    label="Your Phone Number"
    placeholder={placeholder}
    value={value}
    onChangeText={(text) => onChangeText(numberIn(text))}
    isDisabled={!editable}
    invalid={Boolean(error)}
    hint={error}
    autoFocus
    inputMode="tel"
    autoComplete="tel"
    textContentType="telephoneNumber"
    returnKeyType="done"
    containerStyle={style}
  />
);
