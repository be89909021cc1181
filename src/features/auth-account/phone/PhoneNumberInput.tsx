import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Input } from '@/components/forms/Input';
import { Text } from '@/components/Text';

type Props = {
  value: string;
  onChangeText: (text: string) => void;
  editable?: boolean;
  /** Whether the number is wrong, and not only the sending. */
  isInvalid: boolean;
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
  isInvalid,
  error,
  placeholder,
  style,
}: Props) => (
  <View style={style}>
    <Input
      testID="phoneNumber"
      label="Your Phone Number"
      placeholder={placeholder}
      value={value}
      onChangeText={(text) => onChangeText(numberIn(text))}
      isDisabled={!editable}
      invalid={isInvalid}
      hint={error}
      autoFocus
      inputMode="tel"
      autoComplete="tel"
      textContentType="telephoneNumber"
      returnKeyType="done"
    />
    {error && !isInvalid ? (
      <Text size="body" accessibilityRole="alert" style={styles.failure}>
        {error}
      </Text>
    ) : null}
  </View>
);

// It takes the line that the field keeps free for its own error.
const styles = StyleSheet.create({ failure: { marginTop: -24, minHeight: 20 } });
