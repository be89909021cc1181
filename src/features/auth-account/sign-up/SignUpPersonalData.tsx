import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { showMessage } from '@/core/flashMessage';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useAppDispatch } from '@/core/store';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { PHONE_MASK } from '@/core/utils/phone';
import { APARTMENT_HINT, STREET_HINT } from '../addressHints';
import { AUTH_SUCCESS_TYPES } from '../recovery/authSuccessTypes';
import { createAccount } from './createAccount';
import { clearSignUpDraft } from './draft';
import { validationPersonalDataSchema, type SignUpValues } from './forms';
import { PhotoField } from './PhotoField';
import { StepField } from './StepField';
import { StepPage } from './StepPage';
import { TermsField } from './TermsField';
import { useStepForm } from './useStepForm';

/** Step 3: who the newcomer is. It creates the account. */
export function SignUpPersonalData({ navigation }: ScreenProps<'SignUpPersonalData'>) {
  const dispatch = useAppDispatch();
  const form = useStepForm(validationPersonalDataSchema, handleSubmit);

  async function handleSubmit(values: SignUpValues) {
    const account = await createAccount(values);
    dispatch(clearSignUpDraft());
    navigation.navigate(SCREEN_NAMES.AUTH_SUCCESS, {
      type: AUTH_SUCCESS_TYPES.SIGN_UP,
      ...account,
    });
    showMessage({ type: 'success', message: NOTIFICATIONS.SIGN_UP_SUCCESS });
  }

  return (
    <StepPage
      explanation={'Fill in the form below to set up\nyour account'}
      buttons={
        <Button style={styles.create} loading={form.isSubmitting} onPress={form.handleSubmit}>
          Create Account
        </Button>
      }
    >
      <PhotoField
        photo={form.values.avatar}
        onChange={(photo) => form.setFieldValue('avatar', photo)}
      />
      <StepField
        form={form}
        name="firstName"
        next="lastName"
        label="First Name"
        placeholder="Enter your first name"
        autoCapitalize="words"
        autoComplete="given-name"
        textContentType="givenName"
      />
      <StepField
        form={form}
        name="lastName"
        next="address"
        label="Last Name"
        placeholder="Enter your last name"
        autoCapitalize="words"
        autoComplete="family-name"
        textContentType="familyName"
      />
      <StepField
        form={form}
        name="address"
        next="apartment"
        label="Address"
        placeholder="Enter your address"
        autoCapitalize="words"
        autoComplete={STREET_HINT}
        textContentType="streetAddressLine1"
      />
      <View style={styles.pair}>
        <StepField
          form={form}
          name="apartment"
          next="zipCode"
          label="Apt#"
          placeholder="ex. 202"
          autoCapitalize="characters"
          autoCorrect={false}
          autoComplete={APARTMENT_HINT}
          textContentType="streetAddressLine2"
          containerStyle={styles.half}
        />
        <StepField
          form={form}
          name="zipCode"
          next="phone"
          label="Zip Code"
          placeholder="ex. 60601"
          inputMode="numeric"
          autoComplete="postal-code"
          textContentType="postalCode"
          returnKeyType="done"
          containerStyle={styles.half}
        />
      </View>
      <StepField
        form={form}
        name="phone"
        label="Phone Number"
        placeholder="+1 - 541 - 754 - 3010"
        inputMode="tel"
        autoComplete="tel"
        textContentType="telephoneNumber"
        maxLength={21}
        // The terms come after it, so its return key sends nothing.
        onSubmitEditing={undefined}
        onChangeText={(text) => form.setFieldValue('phone', PHONE_MASK.resolve(text) || text)}
      />
      <TermsField
        isChecked={form.values.isChecked}
        error={form.shownError('isChecked')}
        onPress={() => form.setFieldValue('isChecked', !form.values.isChecked)}
        onOpen={(uri) => navigation.navigate(SCREEN_NAMES.AUTH_FILE_VIEWER, { uri })}
      />
    </StepPage>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 16 },
  half: { flex: 1 },
  create: { flex: 1, height: 50 },
});
