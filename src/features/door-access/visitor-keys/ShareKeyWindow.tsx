import { useRef } from 'react';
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
import { whenLost } from '@/core/requests/failures';
import { useAppDispatch } from '@/core/store';
import { isEmail } from '@/core/utils/validators';
import type { IntercomKeychain } from '../records';
import { createButterflyMXVirtualKey } from '../vendors/butterflymx/api';
import { askIntercom } from '../vendors/butterflymx/askIntercom';

type Props = { isVisible: boolean; keychain: IntercomKeychain; onClose: () => void };

const REFUSED = 'Something went wrong. Please check provided data.';
const LOST =
  "We don't know whether the key was sent. Please ask your visitor before you send it again.";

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
  const closings = useRef(0);
  const form = useForm({
    initialValues: EMPTY,
    schema,
    checksOnBlur: false,
    draft: null,
    canSend: ({ values }) => Boolean(values.recipient && values.name),
    onSubmit: async ({ recipient, name }) => {
      const opening = closings.current;
      const send = (token: string) =>
        createButterflyMXVirtualKey(token, keychain.id, recipient, name);
      await dispatch(askIntercom(send, REFUSED)).catch(whenLost(LOST));
      showMessage({ type: 'success', message: 'The key was successfully sent' });
      // Meanwhile it may have been closed, and opened again for somebody else.
      if (opening === closings.current) onClose();
    },
  });

  return (
    <Modal
      isVisible={isVisible}
      isBusy={form.isSubmitting}
      onBackdropPress={onClose}
      onSwipeComplete={onClose}
      onClosed={() => {
        closings.current += 1;
        form.startFrom(EMPTY);
      }}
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
      <Button isWayOut transparent size="medium" onPress={onClose}>
        Cancel
      </Button>
    </Modal>
  );
}

const styles = StyleSheet.create({
  form: { gap: SPACE.tiny },
  title: { marginBottom: SPACE.large, fontWeight: '600' },
});
