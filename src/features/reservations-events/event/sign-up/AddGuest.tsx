import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { FormField } from '@/components/forms/FormField';
import { SendButton } from '@/components/forms/SendButton';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { email, matches, required } from '@/core/forms/rules';
import type { Schema } from '@/core/forms/schema';
import { useForm } from '@/core/forms/useForm';
import type { EventGuestEntry } from '../../api/events';

const nobody: EventGuestEntry = {
  guestFirstName: '',
  guestLastName: '',
  guestEmail: '',
  guestPhone: '',
};

const schema: Schema<EventGuestEntry> = {
  guestFirstName: [required('First name is required')],
  guestLastName: [required('Last Name is required')],
  guestEmail: email,
  guestPhone: [
    required('Phone number is required'),
    matches(/^[1-9]\d{8,11}$/, 'Phone number is not valid'),
  ],
};

type Props = { draft: string; onAdd: (guest: EventGuestEntry) => void; onCancel: () => void };

/** Asks who comes along. */
export function AddGuest({ draft, onAdd, onCancel }: Props) {
  const form = useForm({
    initialValues: nobody,
    schema,
    onSubmit: async (guest) => onAdd(guest),
    draft,
  });
  const typing = { autoCapitalize: 'none', autoCorrect: false, maxLength: 50 } as const;
  return (
    <View>
      <Text size="large" accessibilityRole="header" style={styles.title}>
        Guest Info
      </Text>
      <FormField
        {...typing}
        form={form}
        name="guestFirstName"
        next="guestLastName"
        placeholder="First Name"
      />
      <FormField
        {...typing}
        form={form}
        name="guestLastName"
        next="guestEmail"
        placeholder="Last Name"
      />
      <FormField
        {...typing}
        form={form}
        name="guestEmail"
        next="guestPhone"
        placeholder="E-mail"
        inputMode="email"
        autoComplete="email"
      />
      <FormField
        {...typing}
        form={form}
        name="guestPhone"
        placeholder="Phone Number"
        inputMode="numeric"
        // Pasted from the phone's contacts, it brings blanks and brackets along.
        onChangeText={(text) => form.setFieldValue('guestPhone', text.replace(/\D/g, ''))}
      />
      <View style={styles.buttons}>
        <SendButton form={form} size="medium">
          Add Guest
        </SendButton>
        <Button
          transparent
          size="medium"
          onPress={() => {
            form.startFrom(nobody);
            onCancel();
          }}
        >
          Cancel
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: SPACE.small, fontWeight: '600' },
  buttons: { gap: SPACE.small },
});
