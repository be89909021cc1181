import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Input } from '@/components/Input';

type Props = {
  value: string;
  onChangeText: (text: string) => void;
  editable?: boolean;
  error?: string;
  placeholder?: string;
  style?: StyleProp<ViewStyle>;
};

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
    onChangeText={onChangeText}
    isDisabled={!editable}
    invalid={Boolean(error)}
    hint={error}
    autoFocus
    inputMode="tel"
    autoComplete="tel"
    textContentType="telephoneNumber"
    returnKeyType="done"
    containerStyle={style}
    hintStyles={styles.error}
  />
);

const styles = StyleSheet.create({
  // A server's text may take several lines, so it pushes the buttons down.
  error: { position: 'relative', left: 0, bottom: 0, marginTop: 4 },
});
