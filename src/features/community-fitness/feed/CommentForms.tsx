import { ArrowUpIcon } from 'phosphor-react-native/src/icons/ArrowUp';
import { StyleSheet, View } from 'react-native';
import { FormField } from '@/components/forms/FormField';
import { useKeepClear } from '@/components/overlay/keepClear';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_800 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useForm } from '@/core/forms/useForm';

type ActionProps = { label: string; isDisabled?: boolean; onPress: () => void };

/** A small word under a comment. */
export const CommentAction = ({ label, isDisabled, onPress }: ActionProps) => (
  <Touchable hitSlop={8} disabled={isDisabled} onPress={onPress} style={styles.action}>
    <Text size="caption" style={[styles.actionText, isDisabled && styles.disabled]}>
      {label}
    </Text>
  </Touchable>
);

type EditProps = {
  message: string;
  onSave: (message: string) => Promise<unknown>;
  onSaved: () => void;
};

export function EditComment({ message, onSave, onSaved }: EditProps) {
  const form = useForm({
    initialValues: { message },
    onSubmit: async (values) => {
      await onSave(values.message);
      onSaved();
    },
  });

  return (
    <View>
      <FormField
        form={form}
        name="message"
        autoFocus
        inputType="textarea"
        numberOfLines={3}
        placeholder="Edit comment"
        style={styles.field}
      />
      <CommentAction
        label="Save"
        isDisabled={form.isSubmitting || !form.values.message}
        onPress={() => void form.handleSubmit()}
      />
    </View>
  );
}

export function NewComment({ onSend }: { onSend: (message: string) => Promise<unknown> }) {
  const form = useForm({
    initialValues: { message: '' },
    onSubmit: async ({ message }) => {
      await onSend(message);
      form.startFrom({ message: '' });
    },
  });
  const isDisabled = form.isSubmitting || !form.values.message;
  return (
    <View ref={useKeepClear()} style={styles.row}>
      <FormField
        form={form}
        name="message"
        inputType="textarea"
        numberOfLines={3}
        placeholder="Write comment..."
        containerStyle={styles.body}
        style={styles.field}
      />
      <Touchable
        accessibilityLabel="Send comment"
        disabled={isDisabled}
        hitSlop={2}
        onPress={() => void form.handleSubmit()}
        style={[styles.send, isDisabled && styles.disabled]}
      >
        <ArrowUpIcon size={20} color={COLOR_BASE_WHITE} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  body: { flex: 1 },
  action: { minHeight: 28, justifyContent: 'center' },
  actionText: { fontWeight: '600' },
  disabled: { opacity: 0.4 },
  field: { height: 72 },
  send: {
    width: 40,
    height: 40,
    marginTop: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: COLOR_BLACK_800,
  },
});
