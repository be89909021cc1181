import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Age } from '@/components/Age';
import { Text } from '@/components/Text';
import { COLOR_GREY_300, COLOR_GREY_600, RADIUS } from '@/components/theme/tokens';
import { usePlaceOfNew } from '@/core/forms/drafts';
import { nameOf } from '@/core/utils/text';
import { commentOf, feedPost } from '../data/sending';
import { Portrait } from '../Portrait';
import type { PostComment } from '../records';
import { sortByDate } from '../state/lists';
import { CommentAction, CommentFoot, EditComment, NewComment } from './CommentForms';

export type CommentActions = {
  /** `draft` is where the message waits. */
  onAddComment?: (message: string, draft: string) => Promise<unknown>;
  onEditComment?: (commentId: number, message: string) => Promise<unknown>;
  onDeleteComment?: (commentId: number) => void;
};

type Props = CommentActions & { postId: number; comments: PostComment[]; email: string };

/** The comments of an open post, oldest first, and the field for another one. */
export function Comments({
  postId,
  comments,
  email,
  onAddComment,
  onEditComment,
  onDeleteComment,
}: Props) {
  const post = feedPost(postId);
  const newComment = usePlaceOfNew(commentOf(post));
  const [editedId, setEditedId] = useState<number>();
  return (
    <View style={styles.comments}>
      {sortByDate(comments, true).map(({ id, author, message, createdAt }) => {
        const isOwn = author?.userEmail === email;
        const foot = (
          <>
            <Age since={createdAt} />
            {isOwn && onDeleteComment && (
              <CommentAction label="Delete" onPress={() => onDeleteComment(id)} />
            )}
          </>
        );
        return (
          <View key={id} style={styles.row}>
            <Portrait of={author} size={30} />
            <View style={styles.body}>
              <Text style={styles.name}>{nameOf(author)}</Text>
              {id === editedId && onEditComment ? (
                <EditComment
                  draft={commentOf(post, id)}
                  message={message}
                  onSave={(text) => onEditComment(id, text)}
                  // Another one may be under way by now.
                  onSaved={() => setEditedId((now) => (now === id ? undefined : now))}
                >
                  {foot}
                </EditComment>
              ) : (
                <>
                  <View style={styles.bubble}>
                    <Text>{message}</Text>
                  </View>
                  <CommentFoot>
                    {foot}
                    {isOwn && <CommentAction label="Edit" onPress={() => setEditedId(id)} />}
                  </CommentFoot>
                </>
              )}
            </View>
          </View>
        );
      })}
      {onAddComment && (
        <NewComment
          draft={newComment}
          onSend={(message) => onAddComment(message, newComment)}
          isAside={editedId !== undefined}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  comments: { gap: 16, paddingTop: 16, borderTopWidth: 1, borderTopColor: COLOR_GREY_600 },
  row: { flexDirection: 'row', gap: 8 },
  body: { flex: 1 },
  name: { fontWeight: '600' },
  bubble: {
    marginTop: 4,
    padding: 10,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_GREY_300,
  },
});
