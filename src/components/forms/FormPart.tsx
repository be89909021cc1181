import { useContext, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Form } from '@/core/forms/useForm';
import { Text } from '../Text';
import { ERROR_COLOR } from '../theme/tokens';
import { ShowField } from './FormPage';

type Props<Values extends object> = {
  form: Form<Values>;
  name: keyof Values;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/**
 * Holds what isn't a text field, such as a check box or a choice, with its error below. When that
 * keeps the form from being sent, it comes into sight.
 */
export function FormPart<Values extends object>({ form, name, children, style }: Props<Values>) {
  const showField = useContext(ShowField);
  return (
    <View
      ref={(part) => form.register(name)(part && { focus: () => showField(part) })}
      style={style}
    >
      {children}
      <Text size="body" accessibilityLiveRegion="polite" style={styles.error}>
        {form.shownError(name)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  error: { minHeight: 20, color: ERROR_COLOR },
});
