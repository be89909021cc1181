import { CaretLeftIcon } from 'phosphor-react-native/src/icons/CaretLeft';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { PasswordCheckersList } from '@/components/PasswordCheckersList';
import { COLOR_BLACK_800, COLOR_GREY_300, COLOR_GREY_600 } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { NEW_PASSWORD } from '../passwordProps';
import { validationEmailSchema } from './forms';
import { StepField } from './StepField';
import { StepPage } from './StepPage';
import { useStepForm } from './useStepForm';

/** Step 2: the address and the password of the new account. */
export function SignUpEmail({ navigation }: ScreenProps<'SignUpEmail'>) {
  const form = useStepForm(validationEmailSchema, async () =>
    navigation.navigate(SCREEN_NAMES.AUTH_SIGN_UP_PERSONAL_DATA),
  );

  return (
    <StepPage
      explanation={'Fill in the form below to set up\nyour account'}
      buttons={
        <>
          <Button
            accessibilityLabel="Go back"
            style={styles.back}
            onPress={() => navigation.goBack()}
          >
            <CaretLeftIcon size={22} color={COLOR_BLACK_800} />
          </Button>
          <Button style={styles.next} onPress={form.handleSubmit}>
            Set a Password
          </Button>
        </>
      }
    >
      <StepField
        form={form}
        name="email"
        next="password"
        label="Email"
        placeholder="name@example.com"
        inputMode="email"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="email"
        // The phone stores the new password together with this address.
        textContentType="username"
      />
      <StepField
        form={form}
        name="password"
        next="confirm"
        label="Password"
        placeholder="Enter Your Password"
        {...NEW_PASSWORD}
      />
      <View style={styles.rules}>
        <PasswordCheckersList values={form.values} />
      </View>
      <StepField
        form={form}
        name="confirm"
        label="Confirm Password "
        placeholder="Confirm Your Password"
        {...NEW_PASSWORD}
      />
    </StepPage>
  );
}

const styles = StyleSheet.create({
  rules: { marginBottom: 20 },
  back: {
    width: 56,
    height: 50,
    backgroundColor: COLOR_GREY_300,
    borderWidth: 1,
    borderColor: COLOR_GREY_600,
  },
  next: { flex: 1, height: 50 },
});
