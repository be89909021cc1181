import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { FormField } from '@/components/forms/FormField';
import { FormPage } from '@/components/forms/FormPage';
import { SendButton } from '@/components/forms/SendButton';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { useForm } from '@/core/forms/useForm';
import { useBackgroundLoad } from '@/core/requests/useBackgroundLoad';
import { useAppDispatch } from '@/core/store';
import logo from '@/Resources/Img/CoolAutomation.png';
import { restoreThermostats, signInToThermostats } from './account';

const EMPTY = { email: '', password: '' };

/** Signs in to the thermostat account, by itself when the server has kept it. */
export function SmartHomeAuth() {
  const dispatch = useAppDispatch();
  const [isRestoring, setIsRestoring] = useState(false);
  const form = useForm({
    initialValues: EMPTY,
    draft: null,
    canSend: ({ values }) => Boolean(values.email && values.password),
    onSubmit: async ({ email, password }) => {
      await dispatch(signInToThermostats(email, password));
      form.startFrom(EMPTY);
    },
  });

  useBackgroundLoad({
    key: 'thermostats',
    load: () =>
      dispatch(restoreThermostats(() => setIsRestoring(true))).finally(() => setIsRestoring(false)),
  });
  // Whoever is typing already isn't disturbed.
  const isBusy = form.isSubmitting || (isRestoring && !form.isChanged);

  return (
    <FormPage
      footer={
        <SendButton form={form} disabled={!form.canSend && !isBusy} loading={isBusy}>
          Log in
        </SendButton>
      }
    >
      <View style={styles.head}>
        <Image source={logo} style={styles.logo} resizeMode="contain" />
        <Text size="heading" accessibilityRole="header" style={styles.title}>
          Please login with your CoolAutomation Account
        </Text>
      </View>
      <FormField
        form={form}
        name="email"
        next="password"
        label="Email"
        placeholder="name@example.com"
        inputMode="email"
        autoCapitalize="none"
        autoCorrect={false}
        maxLength={50}
        isDisabled={form.isSubmitting}
        onChangeText={(text) => form.setFieldValue('email', text.replace(/\s/g, '').toLowerCase())}
      />
      <FormField
        form={form}
        name="password"
        sends
        label="Password"
        placeholder="Enter your password"
        secureTextEntry
        autoCapitalize="none"
        autoCorrect={false}
        maxLength={50}
        isDisabled={form.isSubmitting}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: SPACE.large, marginBottom: SPACE.huge },
  logo: { width: 200, height: 80 },
  title: { fontWeight: '600', textAlign: 'center' },
});
