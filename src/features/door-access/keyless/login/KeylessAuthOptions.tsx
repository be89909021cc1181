import { StyleSheet } from 'react-native';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectMethod } from '../../state/keylessAccess';
import { closeLoginWindow, useLoginStep, type Step } from '../../vendors/loginWindow';
import { ApprovalForm } from './ApprovalForm';
import { DynamicAuthForms } from './DynamicAuthForms';
import { DynamicLoginButtons } from './DynamicLoginButtons';

/** Where people sign in to the vendors of locks, and out again. */
export function KeylessAuthOptions() {
  const dispatch = useAppDispatch();
  const method = useAppSelector(selectMethod);
  const step = useLoginStep();
  const isLogin = method !== 'logout';
  const close = () => dispatch(closeLoginWindow());

  const title = isLogin ? 'Log in' : 'Log out';
  const description = isLogin
    ? 'Please login to your account.'
    : 'Please choose which account you want to log out from.';
  return (
    <DialogCard title={step?.title ?? title} isVisible={Boolean(method)} onClose={close}>
      <Text size="large" style={styles.description}>
        {step?.description ?? description}
      </Text>
      {step ? (
        <LoginStep step={step} onCancel={close} />
      ) : (
        <DynamicLoginButtons isLogin={isLogin} />
      )}
    </DialogCard>
  );
}

function LoginStep({ step, onCancel }: { step: Step; onCancel: () => void }) {
  if (step.fields) return <DynamicAuthForms step={step} fields={step.fields} />;
  if (step.approval) return <ApprovalForm step={step} onCancel={onCancel} />;
  return <Loading />;
}

const styles = StyleSheet.create({ description: { textAlign: 'center' } });
