import { ArrowUpIcon } from 'phosphor-react-native/src/icons/ArrowUp';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { FormField } from '@/components/forms/FormField';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_GREY_300,
  COLOR_GREY_600,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useForm } from '@/core/forms/useForm';
import { getAvatarLink } from '@/core/links/fileLinks';
import { ageInWords } from '../ages';
import { nameOf } from '../people';
import type { PostComment } from '../records';
import { sortByDate } from '../state/lists';

export type CommentActions = {
  onAddComment?: (message: string) => Promise<unknown>;
  onEditComment?: (commentId: number, message: string) => Promise<unknown>;
  onDeleteComment?: (commentId: number) => void;
};

type Props = CommentActions & { comments: PostComment[]; email: string };

/** The comments of an open post, oldest first, and the field for another one. */
export function Comments({ comments, email, onAddComment, onEditComment, onDeleteComment }: Props) {
  const [editedId, setEditedId] = useState<number>();
  return (
    <View style={styles.comments}>
      {sortByDate(comments, true).map(({ id, author, message, createdAt }) => (
        <View key={id} style={styles.row}>
          <Avatar uri={getAvatarLink(author?.avatar || 'avatar.png')} style={styles.avatar} />
          <View style={styles.body}>
            <Text style={styles.name}>{nameOf(author)}</Text>
            {id === editedId && onEditComment ? (
              <EditComment
                message={message}
                onSave={(text) => onEditComment(id, text)}
                onSaved={() => setEditedId(undefined)}
              />
            ) : (
              <View style={styles.bubble}>
                <Text>{message}</Text>
              </View>
            )}
            <View style={styles.foot}>
              <Text size="caption" style={styles.age}>
                {ageInWords(createdAt)}
              </Text>
              {author?.userEmail === email && onDeleteComment && (
                <Action label="Delete" onPress={() => onDeleteComment(id)} />
              )}
              {author?.userEmail === email && id !== editedId && (
                <Action label="Edit" onPress={() => setEditedId(id)} />
              )}
            </View>
          </View>
        </View>
      ))}
      {onAddComment && <NewComment onSend={onAddComment} />}
    </View>
  );
}

type ActionProps = { label: string; isDisabled?: boolean; onPress: () => void };

const Action = ({ label, isDisabled, onPress }: ActionProps) => (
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

function EditComment({ message, onSave, onSaved }: EditProps) {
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
        inputType="textarea"
        numberOfLines={3}
        placeholder="Edit comment"
        autoFocus
        style={styles.field}
      />
      <Action
        label="Save"
        isDisabled={form.isSubmitting || !form.values.message}
        onPress={() => void form.handleSubmit()}
      />
    </View>
  );
}

function NewComment({ onSend }: { onSend: (message: string) => Promise<unknown> }) {
  const form = useForm({
    initialValues: { message: '' },
    onSubmit: async ({ message }) => {
      await onSend(message);
      form.startFrom({ message: '' });
    },
  });
  const isDisabled = form.isSubmitting || !form.values.message;
  return (
    <View style={styles.row}>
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
  comments: { gap: 16, paddingTop: 16, borderTopWidth: 1, borderTopColor: COLOR_GREY_600 },
  row: { flexDirection: 'row', gap: 8 },
  body: { flex: 1 },
  avatar: { width: 30, height: 30, borderRadius: 15, borderWidth: 0 },
  name: { fontWeight: '600' },
  bubble: { marginTop: 4, padding: 10, borderRadius: 8, backgroundColor: COLOR_GREY_300 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 28 },
  age: { color: COLOR_BLACK_500 },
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
