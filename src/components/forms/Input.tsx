import { useContext, useState, type ComponentRef, type ReactNode, type Ref } from 'react';
import {
  Platform,
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Text } from '../Text';
import { componentTheme } from '../theme/componentTheme';
import {
  COLOR_GREY_200,
  COLOR_GREY_600,
  COLOR_GREY_700,
  COLOR_LIGHT_PRIMARY,
  COLOR_RED_100,
  COLOR_RED_500,
  ERROR_COLOR,
  INPUT_PLACEHOLDER_COLOR,
  LABEL_COLOR,
  RADIUS,
} from '../theme/tokens';
import { ShowField } from './FormPage';
import { useSteadyCaret } from './useSteadyCaret';

export type InputProps = Omit<TextInputProps, 'onBlur'> & {
  ref?: Ref<ComponentRef<typeof TextInput>>;
  label?: string;
  /** The error under the field; shown only while `invalid`. */
  hint?: ReactNode;
  /** A field that is told whether it is invalid keeps a line free for its error. */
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
  invalid,
  inputType = 'input',
  isDisabled = false,
  containerStyle,
  labelStyle,
  hintStyles,
  style,
  testID,
  onBlur,
  onFocus,
  onChange,
  ...field
}: InputProps) {
  const [isFocused, setIsFocused] = useState(false);
  const keepCaret = useSteadyCaret(field.value);
  const showField = useContext(ShowField);
  const isArea = inputType === 'textarea';
  const canFail = invalid !== undefined;

  return (
    <View style={[styles.container, canFail && styles.aboveError, containerStyle]}>
      {label ? (
        <Text size="body" style={[styles.label, labelStyle]}>
          {label}
        </Text>
      ) : null}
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
        aria-invalid={Boolean(invalid)}
        onChange={(event) => {
          keepCaret(event);
          onChange?.(event);
        }}
        onFocus={(event) => {
          setIsFocused(true);
          if (typeof event.currentTarget === 'object') showField(event.currentTarget);
          onFocus?.(event);
        }}
        onBlur={() => {
          setIsFocused(false);
          showField(null);
          onBlur?.();
        }}
        style={[
          styles.field,
          isArea && styles.area,
          isFocused && styles.focused,
          isFocused && focusRing,
          invalid && styles.invalidBorder,
          style,
          invalid && styles.invalid,
          isDisabled && styles.disabled,
        ]}
      />
      {canFail && (
        <Text
          size="body"
          testID={testID && `${testID}Error`}
          // Else an iPhone's screen reader stops here, and says nothing.
          accessible={invalid ? undefined : false}
          accessibilityLiveRegion="polite"
          style={[styles.hint, hintStyles]}
        >
          {invalid ? hint : ''}
        </Text>
      )}
    </View>
  );
}

/** A browser's own ring would lie on the border, whose colour tells what is wrong. */
export const focusRing: ViewStyle | false = Platform.OS === 'web' && {
  outlineStyle: 'solid',
  outlineWidth: 2,
  outlineColor: COLOR_LIGHT_PRIMARY,
};

const styles = StyleSheet.create({
  container: { marginTop: 2, marginBottom: 12 },
  aboveError: { marginBottom: 12 },
  label: { color: LABEL_COLOR },
  field: {
    ...componentTheme.Input.base,
    minHeight: 40,
    // Android would add more of its own than a large text leaves room for.
    paddingVertical: 0,
    width: '100%',
    backgroundColor: COLOR_GREY_200,
    borderWidth: 1,
    borderColor: COLOR_GREY_600,
    borderRadius: RADIUS.small,
  },
  area: { ...componentTheme.Textarea.base, height: 96, paddingTop: 8 },
  focused: { borderColor: COLOR_GREY_700, backgroundColor: COLOR_GREY_200 },
  invalidBorder: { borderColor: ERROR_COLOR },
  invalid: { color: COLOR_RED_500, backgroundColor: COLOR_RED_100 },
  disabled: { opacity: 0.6 },
  // Room for one line, so that most errors move nothing. A longer one pushes the form down.
  hint: { minHeight: 20, marginLeft: 1, color: ERROR_COLOR },
});
