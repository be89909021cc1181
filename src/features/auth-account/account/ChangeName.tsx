import { useRef, type ComponentRef } from 'react';
import type { TextInput } from 'react-native';
import { useForm } from '@/core/forms/useForm';
import type { ScreenProps } from '@/core/navigation';
import { nameRules } from '../personRules';
import { ProfileField } from './ProfileField';
import { ProfileForm } from './ProfileForm';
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
  const lastNameField = useRef<ComponentRef<typeof TextInput>>(null);
  const save = useSaveProfile(navigation);
  const form = useForm({ initialValues: { firstName, lastName }, schema, onSubmit: save });

  return (
    <ProfileForm form={form} buttonText="Update">
      <ProfileField
        form={form}
        name="firstName"
        label="First Name"
        placeholder="First Name"
        autoComplete="given-name"
        autoCapitalize="words"
        autoCorrect={false}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => lastNameField.current?.focus()}
      />
      <ProfileField
        ref={lastNameField}
        form={form}
        name="lastName"
        label="Last Name"
        placeholder="Last Name"
        autoComplete="family-name"
        autoCapitalize="words"
        autoCorrect={false}
      />
    </ProfileForm>
  );
}
