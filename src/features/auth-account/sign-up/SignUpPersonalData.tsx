import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormField } from '@/components/forms/FormField';
import { showMessage } from '@/core/flashMessage';
import { isWork } from '@/core/forms/isWork';
import { useForm } from '@/core/forms/useForm';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { maskPhone } from '@/core/utils/phone';
import { askBeforeUnload } from '@/platform/unload';
import { EntryForm } from '../EntryForm';
import { APARTMENT, FIRST_NAME, LAST_NAME, PHONE, STREET } from '../fieldProps';
import { AUTH_SUCCESS_TYPES } from '../recovery/authSuccessTypes';
import { createAccount } from './createAccount';
import { signUpDraft } from './draft';
import { SIGN_UP_FORM_VALUES, validationPersonalDataSchema, type SignUpValues } from './forms';
import { PhotoField } from './PhotoField';
import { TermsField } from './TermsField';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    SignUpPersonalData: { email: string; password: string; communityCode: string };
  }
}

/** Step 3: who the newcomer is. It creates the account. */
export function SignUpPersonalData({ navigation, route }: ScreenProps<'SignUpPersonalData'>) {
  const form = useForm({
    initialValues: signUpDraft.person,
    schema: validationPersonalDataSchema,
    onChange: (changes) => {
      signUpDraft.person = { ...signUpDraft.person, ...changes };
    },
    isUnsaved: () => false,
    draft: null,
    onSubmit: handleSubmit,
    done: NOTIFICATIONS.SIGN_UP_SUCCESS,
  });

  // The draft outlives a step back, but no reload.
  const isHeld = useIsFocused() && isWork(form.values, SIGN_UP_FORM_VALUES);
  useEffect(() => (isHeld ? askBeforeUnload() : undefined), [isHeld]);

  async function handleSubmit(values: SignUpValues) {
    const { email, password, communityCode: code } = route.params;
    const account = await createAccount({ ...values, email, password, code });
    // Whoever has stepped back meanwhile has something to correct.
    if (!navigation.isFocused()) return;
    navigation.navigate(SCREEN_NAMES.AUTH_SUCCESS, {
      type: AUTH_SUCCESS_TYPES.SIGN_UP,
      ...account,
    });
    showMessage({ type: 'success', message: NOTIFICATIONS.SIGN_UP_SUCCESS });
  }

  return (
    <EntryForm
      title={'Fill in the form below to set up\nyour account'}
      form={form}
      buttonText="Create Account"
    >
      <PhotoField
        photo={form.values.avatar}
        onChange={(photo) => form.setFieldValue('avatar', photo)}
      />
      <FormField
        {...FIRST_NAME}
        form={form}
        name="firstName"
        next="lastName"
        label="First Name"
        placeholder="Enter your first name"
      />
      <FormField
        {...LAST_NAME}
        form={form}
        name="lastName"
        next="address"
        label="Last Name"
        placeholder="Enter your last name"
      />
      <FormField
        {...STREET}
        form={form}
        name="address"
        next="apartment"
        label="Address"
        placeholder="Enter your address"
      />
      <View style={styles.pair}>
        <FormField
          {...APARTMENT}
          form={form}
          name="apartment"
          next="zipCode"
          label="Apt#"
          placeholder="ex. 202"
          containerStyle={styles.half}
        />
        <FormField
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
      <FormField
        {...PHONE}
        form={form}
        name="phone"
        sends
        label="Phone Number"
        onChangeText={(text) => form.setFieldValue('phone', maskPhone(text))}
        // The terms come after it, so its return key sends nothing.
        onSubmitEditing={undefined}
      />
      <TermsField
        form={form}
        onOpen={(uri) => navigation.navigate(SCREEN_NAMES.AUTH_FILE_VIEWER, { uri })}
      />
    </EntryForm>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 16 },
  half: { flex: 1 },
});
