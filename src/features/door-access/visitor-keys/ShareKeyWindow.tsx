import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { FormField } from '@/components/forms/FormField';
import { SendButton } from '@/components/forms/SendButton';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import type { Schema } from '@/core/forms/schema';
import { useForm } from '@/core/forms/useForm';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { isEmail } from '@/core/utils/validators';
import type { IntercomKeychain } from '../records';
import { selectKeylessAccessButterflymx } from '../state/keylessAccess';
import { createButterflyMXVirtualKey } from '../vendors/butterflymx/api';
import { askIntercom } from './askIntercom';

type Props = { isVisible: boolean; keychain: IntercomKeychain; onClose: () => void };

type Values = { recipient: string; name: string };
const EMPTY: Values = { recipient: '', name: '' };
const schema: Schema<Values> = {
  recipient: [
    (text) =>
      text.includes('@')
        ? !isEmail(text) && 'Invalid email address'
        : !/^\d{10,12}$/.test(text) && 'Invalid phone number',
  ],
};

/** Sends somebody a key of the keychain. */
export function ShareKeyWindow({ isVisible, keychain, onClose }: Props) {
  const dispatch = useAppDispatch();
  const { accessToken } = useAppSelector(selectKeylessAccessButterflymx);
  const form = useForm({
    initialValues: EMPTY,
    schema,
    checksOnBlur: false,
    canSend: ({ values }) => Boolean(values.recipient && values.name),
    onSubmit: async ({ recipient, name }) => {
      if (!accessToken) return;
      const sending = askIntercom((token) =>
        createButterflyMXVirtualKey(token, keychain.id, recipient, name),
      );
      await dispatch(sending).catch((cause) => {
        throw new Error('Something went wrong. Please check provided data.', { cause });
      });
      showMessage({ type: 'success', message: 'The key was successfully sent' });
      onClose();
    },
  });

  return (
    <Modal
      isVisible={isVisible}
      isBusy={form.isSubmitting}
      onBackdropPress={onClose}
      onSwipeComplete={onClose}
      onClosed={() => form.startFrom(EMPTY)}
      accessibilityLabel="Share key"
      contentContainerStyle={styles.form}
    >
      <Text size="heading" accessibilityRole="header" style={styles.title}>
        Who do you want to share the {keychain.attributes.name} keychain with?
      </Text>
      <FormField
        form={form}
        name="recipient"
        next="name"
        label="Enter phone numer or e-mail:"
        placeholder="Type here..."
        autoCapitalize="none"
        autoCorrect={false}
        maxLength={50}
      />
      <FormField
        form={form}
        name="name"
        sends
        label="Enter name for virtual key:"
        placeholder="Type here..."
        maxLength={40}
      />
      <SendButton form={form}>Send Key</SendButton>
      <Button transparent size="medium" loading={form.isSubmitting} onPress={onClose}>
        Cancel
      </Button>
    </Modal>
  );
}

const styles = StyleSheet.create({
  form: { gap: SPACE.tiny },
  title: { marginBottom: SPACE.large, fontWeight: '600' },
});
