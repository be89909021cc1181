import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { checkCommunityCode } from '@/core/session/api';
import { validationCommunityCodeSchema } from './forms';
import { StepField } from './StepField';
import { StepPage } from './StepPage';
import { useStepForm } from './useStepForm';

/** Step 1: the code names the building. */
export function SignUpCommunityCode({ navigation }: ScreenProps<'SignUpCommunityCode'>) {
  const form = useStepForm(validationCommunityCodeSchema, async ({ code }) => {
    await checkCommunityCode(code);
    if (navigation.isFocused()) navigation.navigate(SCREEN_NAMES.AUTH_SIGN_UP_EMAIL);
  });

  return (
    <StepPage
      explanation={'Enter your community code to continue\nwith self-sign-up.'}
      buttons={
        <Button style={styles.next} onPress={form.handleSubmit}>
          Next
        </Button>
      }
    >
      <StepField
        form={form}
        name="code"
        label="Community Code"
        placeholder="ex: 3334"
        inputMode="numeric"
        // Its error waits for an attempt to go on.
        onBlur={undefined}
      />
    </StepPage>
  );
}

const styles = StyleSheet.create({ next: { flex: 1, height: 50 } });
