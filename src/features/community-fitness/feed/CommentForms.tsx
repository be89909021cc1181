import { ArrowUpIcon } from 'phosphor-react-native/src/icons/ArrowUp';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LeaveQuestion } from '@/components/dialogs/LeaveQuestion';
import { FormField } from '@/components/forms/FormField';
import { useKeepClear } from '@/components/overlay/keepClear';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_800, RADIUS } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useHasLargeText } from '@/components/useHasLargeText';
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

/** Under a comment: how old it is, and what its author can do with it. */
export const CommentFoot = (foot: ComponentProps<typeof View>) => (
  <View {...foot} style={styles.foot} />
);

type EditProps = {
  draft: string;
  message: string;
  /** What stands beside "Save". */
  children?: ReactNode;
  onSave: (message: string) => Promise<unknown>;
  onSaved: () => void;
};

export function EditComment({ draft, message, children, onSave, onSaved }: EditProps) {
  const form = useForm({
    initialValues: { message },
    isUnsaved: ({ isChanged }) => isChanged,
    onSubmit: async (values) => {
      await onSave(values.message);
      onSaved();
    },
    done: 'Comment has been updated',
    draft,
  });

  return (
    <>
      <FormField
        form={form}
        name="message"
        autoFocus
        inputType="textarea"
        numberOfLines={3}
        placeholder="Edit comment"
        style={[styles.field, useHasLargeText() && styles.tall]}
      />
      <CommentFoot ref={useKeepClear()}>
        {children}
        <CommentAction
          label="Save"
          isDisabled={form.isSubmitting || !form.values.message}
          onPress={() => void form.handleSubmit()}
        />
      </CommentFoot>
      <LeaveQuestion isUnsaved={form.isUnsaved} isSending={form.isSubmitting} draft={draft} />
    </>
  );
}

type NewProps = {
  draft: string;
  onSend: (message: string) => Promise<unknown>;
  /** Another comment is being edited: rather than on that, a message lies on this. */
  isAside: boolean;
};

export function NewComment({ draft, onSend, isAside }: NewProps) {
  const keepClear = useKeepClear();
  const form = useForm({
    initialValues: { message: '' },
    isUnsaved: ({ isChanged }) => isChanged,
    onSubmit: ({ message }) => onSend(message),
    done: 'Comment has been added',
    draft,
  });
  const send = async () => {
    if (await form.handleSubmit()) form.startFrom({ message: '' });
  };
  const isDisabled = form.isSubmitting || !form.values.message;
  return (
    <View ref={isAside ? undefined : keepClear} style={styles.row}>
      <FormField
        form={form}
        name="message"
        inputType="textarea"
        numberOfLines={3}
        placeholder="Write comment..."
        containerStyle={styles.body}
        style={[styles.field, useHasLargeText() && styles.tall]}
      />
      <Touchable
        accessibilityLabel="Send comment"
        disabled={isDisabled}
        hitSlop={2}
        onPress={() => void send()}
        style={[styles.send, isDisabled && styles.disabled]}
      >
        <ArrowUpIcon size={20} color={COLOR_BASE_WHITE} />
      </Touchable>
      <LeaveQuestion isUnsaved={form.isUnsaved} isSending={form.isSubmitting} draft={draft} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  body: { flex: 1 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 28 },
  action: { minHeight: 28, justifyContent: 'center' },
  actionText: { fontWeight: '600' },
  disabled: { opacity: 0.4 },
  field: { height: 72 },
  // Two lines of large text.
  tall: { height: 104 },
  send: {
    width: 40,
    height: 40,
    marginTop: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_BLACK_800,
  },
});
