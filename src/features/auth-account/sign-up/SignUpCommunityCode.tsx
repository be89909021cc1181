import { useEffect } from 'react';
import { View } from 'react-native';
import { FormField } from '@/components/forms/FormField';
import { useKeepClear } from '@/components/overlay/keepClear';
import { showMessage } from '@/core/flashMessage';
import { useForm } from '@/core/forms/useForm';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { failureText } from '@/core/requests/failures';
import { checkCommunityCode } from '@/core/session/api';
import { EntryForm } from '../EntryForm';
import { useCheck } from '../useCheck';
import { clearSignUpDraft } from './draft';
import { validationCommunityCodeSchema } from './forms';

/** Step 1: the code names the building. */
export function SignUpCommunityCode({ navigation }: ScreenProps<'SignUpCommunityCode'>) {
  // Whoever leaves this step leaves the sign-up, and the next newcomer may be somebody else.
  useEffect(() => clearSignUpDraft, []);

  const { check, forget } = useCheck({
    ask: checkCommunityCode,
    onAnswer: (_, code) => navigation.navigate(SCREEN_NAMES.AUTH_SIGN_UP_EMAIL, { code }),
    onFailure: (failure) => showMessage({ type: 'warning', message: failureText(failure) }),
  });
  const form = useForm({
    initialValues: { code: '' },
    schema: validationCommunityCodeSchema,
    checksOnBlur: false,
    draft: null,
    onChange: forget,
    // Not waited for: another code can be sent at once.
    onSubmit: async ({ code }) => void check(code),
  });

  return (
    <EntryForm
      title={'Enter your community code to continue\nwith self-sign-up.'}
      form={form}
      buttonText="Next"
    >
      <View ref={useKeepClear()}>
        <FormField
          form={form}
          name="code"
          sends
          label="Community Code"
          placeholder="ex: 3334"
          inputMode="numeric"
          isDisabled={false}
        />
      </View>
    </EntryForm>
  );
}
