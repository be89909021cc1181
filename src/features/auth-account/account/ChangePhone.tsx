import { FormField } from '@/components/forms/FormField';
import { showMessage } from '@/core/flashMessage';
import { useForm } from '@/core/forms/useForm';
import type { ScreenProps } from '@/core/navigation';
import { decodePhoneMask, maskPhone } from '@/core/utils/phone';
import { PHONE } from '../fieldProps';
import { phoneRules } from '../personRules';
import { SmallForm } from '../SmallForm';
import { useSaveProfile } from './useSaveProfile';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** The number as the profile shows it. */
    ChangePhone: { phone: string };
  }
}

const schema = { phone: phoneRules };

export function ChangePhone({ navigation, route }: ScreenProps<'ChangePhone'>) {
  const shown = route.params?.phone ?? '';
  const save = useSaveProfile(navigation, { phone: decodePhoneMask(shown) }, (user) => ({
    phone: decodePhoneMask(maskPhone(String(user.phone || ''))),
  }));
  const form = useForm({
    initialValues: { phone: shown },
    schema,
    draft: 'profile: phone',
    onSubmit: async (values) => {
      const phone = decodePhoneMask(values.phone);
      if (!phone) return showMessage({ type: 'warning', message: 'Phone number is empty.' });
      // The same number stays verified.
      const isNew = phone !== decodePhoneMask(shown);
      await save({ phone }, isNew ? { phoneVerified: false } : {});
    },
  });

  return (
    <SmallForm form={form} buttonText="Update">
      <FormField
        {...PHONE}
        form={form}
        name="phone"
        sends
        label="Phone number"
        onChangeText={(text) => form.setFieldValue('phone', maskPhone(text))}
      />
    </SmallForm>
  );
}
