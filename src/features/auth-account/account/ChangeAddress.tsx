import { FormField } from '@/components/forms/FormField';
import { required } from '@/core/forms/rules';
import { useForm } from '@/core/forms/useForm';
import type { ScreenProps } from '@/core/navigation';
import { APARTMENT } from '../fieldProps';
import { SmallForm } from '../SmallForm';
import { useSaveProfile } from './useSaveProfile';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ChangeAddress: { apartment: string };
  }
}

const schema = { apartment: [required('Apartment number is required')] };

export function ChangeAddress({ navigation, route }: ScreenProps<'ChangeAddress'>) {
  const apartment = route.params?.apartment ?? '';
  const save = useSaveProfile(navigation, { apartment }, (user) => ({
    apartment: user.apartment ?? '',
  }));
  const form = useForm({
    initialValues: { apartment },
    schema,
    draft: 'profile: apartment',
    onSubmit: (values) => save(values),
  });

  return (
    <SmallForm form={form} buttonText="Update">
      <FormField
        {...APARTMENT}
        form={form}
        name="apartment"
        sends
        label="Apartment Number"
        placeholder="ex: 23"
      />
    </SmallForm>
  );
}
