import { showMessage } from '@/core/flashMessage';
import { useForm } from '@/core/forms/useForm';
import type { ScreenProps } from '@/core/navigation';
import { decodePhoneMask, PHONE_MASK } from '@/core/utils/phone';
import { phoneRules } from '../personRules';
import { ProfileField } from './ProfileField';
import { ProfileForm } from './ProfileForm';
import { useSaveProfile } from './useSaveProfile';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** The number as the profile shows it. */
    ChangePhone: { phone: string };
  }
}

const schema = { phone: phoneRules };

export function ChangePhone({ navigation, route }: ScreenProps<'ChangePhone'>) {
  const save = useSaveProfile(navigation);
  const form = useForm({
    initialValues: { phone: route.params?.phone ?? '' },
    schema,
    onSubmit: async (values) => {
      const phone = decodePhoneMask(values.phone);
      if (!phone) return showMessage({ type: 'warning', message: 'Phone number is empty.' });
      await save({ phone, phoneVerified: false });
    },
  });

  return (
    <ProfileForm form={form} buttonText="Update">
      <ProfileField
        form={form}
        name="phone"
        label="Phone number"
        placeholder="+1 - 541 - 754 - 3010"
        onChangeText={(text) => form.setFieldValue('phone', PHONE_MASK.resolve(text) || text)}
        inputMode="numeric"
        autoComplete="tel"
      />
    </ProfileForm>
  );
}
