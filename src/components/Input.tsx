import { useState, type ComponentRef, type Ref } from 'react';
import {
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Text } from './Text';
import { componentTheme } from './theme/componentTheme';
import {
  COLOR_GREY_200,
  COLOR_GREY_600,
  COLOR_GREY_700,
  COLOR_RED_100,
  COLOR_RED_500,
  ERROR_COLOR,
  INPUT_PLACEHOLDER_COLOR,
  LABEL_COLOR,
} from './theme/tokens';

export type InputProps = Omit<TextInputProps, 'onBlur'> & {
  ref?: Ref<ComponentRef<typeof TextInput>>;
  label?: string;
  /** The error under the field; shown only while `invalid`. */
  hint?: string;
  invalid?: boolean;
  inputType?: 'input' | 'textarea';
  isDisabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  hintStyles?: StyleProp<TextStyle>;
  onBlur?: () => void;
};

export function Input({
  ref,
  label,
  hint,
  invalid = false,
  inputType = 'input',
  isDisabled = false,
  containerStyle,
  labelStyle,
  hintStyles,
  style,
  testID,
  onBlur,
  onFocus,
  ...field
}: InputProps) {
  const [isFocused, setIsFocused] = useState(false);
  const isArea = inputType === 'textarea';

  return (
    <View style={[styles.container, containerStyle]}>
      {label ? <Text style={[styles.label, labelStyle]}>{label}</Text> : null}
      <TextInput
        ref={ref}
        accessibilityLabel={label ?? field.placeholder}
        autoComplete="off"
        returnKeyType="next"
        placeholderTextColor={invalid ? ERROR_COLOR : INPUT_PLACEHOLDER_COLOR}
        multiline={isArea}
        editable={!isDisabled}
        {...field}
        testID={testID}
        aria-invalid={invalid}
        onFocus={(event) => {
          setIsFocused(true);
          onFocus?.(event);
        }}
        onBlur={() => {
          setIsFocused(false);
          onBlur?.();
        }}
        style={[
          styles.field,
          isArea && styles.area,
          isFocused && styles.focused,
          invalid && styles.invalidBorder,
          style,
          invalid && styles.invalid,
          isDisabled && styles.disabled,
        ]}
      />
      <Text
        testID={testID && `${testID}Error`}
        accessibilityLiveRegion="polite"
        style={[styles.hint, hintStyles]}
      >
        {invalid ? hint : ''}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { marginTop: 2, marginBottom: 12 },
  label: { color: LABEL_COLOR, fontSize: 14, lineHeight: 20 },
  field: {
    ...componentTheme.Input.base,
    height: 40,
    width: '100%',
    backgroundColor: COLOR_GREY_200,
    borderWidth: 1,
    borderColor: COLOR_GREY_600,
    borderRadius: 4,
  },
  area: { ...componentTheme.Textarea.base, height: 96, paddingTop: 8 },
  focused: { borderColor: COLOR_GREY_700, backgroundColor: COLOR_GREY_200 },
  invalidBorder: { borderColor: ERROR_COLOR },
  invalid: { color: COLOR_RED_500, backgroundColor: COLOR_RED_100 },
  disabled: { opacity: 0.6 },
  // The line lies outside the flow of the form, so that an error moves nothing.
  hint: { position: 'absolute', left: 1, bottom: -20, fontSize: 14, color: ERROR_COLOR },
});
