import { FormField } from '@/components/forms/FormField';
import { useForm } from '@/core/forms/useForm';
import type { ScreenProps } from '@/core/navigation';
import { FIRST_NAME, LAST_NAME } from '../fieldProps';
import { nameRules } from '../personRules';
import { SmallForm } from '../SmallForm';
import { useSaveProfile } from './useSaveProfile';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ChangeName: { firstName: string; lastName: string };
  }
}

const schema = {
  firstName: nameRules('First name is required'),
  lastName: nameRules('Last name is required'),
};

export function ChangeName({ navigation, route }: ScreenProps<'ChangeName'>) {
  const { firstName = '', lastName = '' } = route.params ?? {};
  const shown = { firstName, lastName };
  const save = useSaveProfile(navigation, shown, ({ user }) => ({
    firstName: user.firstName,
    lastName: user.lastName,
  }));
  const form = useForm({
    initialValues: shown,
    schema,
    draft: 'profile: name',
    onSubmit: (values) => save(values),
  });

  return (
    <SmallForm form={form} buttonText="Update">
      <FormField
        {...FIRST_NAME}
        form={form}
        name="firstName"
        next="lastName"
        label="First Name"
        placeholder="First Name"
      />
      <FormField
        {...LAST_NAME}
        form={form}
        name="lastName"
        sends
        label="Last Name"
        placeholder="Last Name"
      />
    </SmallForm>
  );
}
