import { StyleSheet, View } from 'react-native';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectMethod } from '../../state/keylessAccess';
import { closeLoginWindow, useLoginStep, type Step } from '../../vendors/loginWindow';
import { VENDORS } from '../../vendors/registry';
import { VendorLogo } from '../VendorLogo';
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
  /** What was asked is answered: the login goes on without the window, and tells its end. */
  const isAnswered = Boolean(step?.isBusy && (step.fields || step.approval));

  const title = isLogin ? 'Log in' : 'Log out';
  const description = isLogin
    ? 'Please login to your account.'
    : 'Please choose which account you want to log out from.';
  return (
    <DialogCard
      title={step?.title ?? title}
      isVisible={Boolean(method)}
      isBusy={isAnswered}
      onClose={close}
    >
      {step && (
        <View style={styles.vendor}>
          <VendorLogo logo={VENDORS[step.vendor].logo} size={40} />
          <Text size="large" style={styles.name}>
            {VENDORS[step.vendor].name}
          </Text>
        </View>
      )}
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

const styles = StyleSheet.create({
  vendor: { flexDirection: 'row', alignItems: 'center', gap: SPACE.medium },
  name: { flexShrink: 1, fontWeight: '600' },
  description: { textAlign: 'center' },
});
