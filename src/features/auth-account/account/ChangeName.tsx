import { useRef, type ComponentRef } from 'react';
import type { TextInput } from 'react-native';
import { atLeast, required } from '@/core/forms/rules';
import { useForm } from '@/core/forms/useForm';
import type { ScreenProps } from '@/core/navigation';
import { ProfileField } from './ProfileField';
import { ProfileForm } from './ProfileForm';
import { useSaveProfile } from './useSaveProfile';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ChangeName: { firstName: string; lastName: string };
  }
}

const name = (missing: string) => [required(missing), atLeast(2, 'Required at least 2 characters')];

const schema = {
  firstName: name('First name is required'),
  lastName: name('Last name is required'),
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
