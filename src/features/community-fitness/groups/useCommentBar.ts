import { useState } from 'react';
import type { FormPhoto } from '@/components/forms/PhotoRow';
import { forgetDraft, getDraft, keepDraft, useDraft, usePlaceOfNew } from '@/core/forms/drafts';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { isSame } from '@/core/utils/isSame';
import { commentOf, formWithImages, groupPost, sendOnce } from '../data/sending';
import { addComment, editComment, getSinglePost } from '../state/groupActions';
import { selectPost } from '../state/groups';

type Text = { message: string; images: FormPhoto[] };

const EMPTY: Text = { message: '', images: [] };

/** What is being written under a post: a new comment or, in its place for a while, a change of an own one. */
export function useCommentBar(groupId: number | null, postId: number) {
  const dispatch = useAppDispatch();
  const place = groupPost(groupId, postId);
  const newComment = usePlaceOfNew(commentOf(place));
  /** The comment that is being changed, as it was. */
  const [edited, setEdited] = useState<Text & { id: number }>();
  const before: Text = edited ? { message: edited.message, images: edited.images } : EMPTY;
  const about = edited ? commentOf(place, edited.id) : newComment;
  const [{ message, images }, setText, isMine] = useDraft<Text>(about, before);
  const change = (changed: Partial<Text>) => setText((now) => ({ ...now, ...changed }));
  const [sentComments, setSentComments] = useState(0);

  // Somebody may have removed the comment that is being changed: its text can go out as a new one.
  const post = useAppSelector(selectPost)(groupId, postId);
  const editedId = post?.comments?.find(({ id }) => id === edited?.id)?.id;

  /** Pictures that have gone out with a change don't go out with the new comment, too. */
  const dropSent = (sent: FormPhoto[]) => {
    const waiting = getDraft<Text>(newComment) ?? EMPTY;
    const left = waiting.images.filter((image) => !sent.some((one) => isSame(one, image)));
    if (left.length === waiting.images.length) return;
    if (waiting.message || left.length > 0) keepDraft(newComment, { ...waiting, images: left });
    else forgetDraft(newComment);
  };

  const { submit: send, isSubmitting } = useSubmit(
    async () => {
      const body = formWithImages({ message }, images);
      if (editedId !== undefined) {
        await dispatch(editComment(groupId, postId, editedId, body));
      } else {
        const sending = sendOnce({
          what: 'comment',
          draft: about,
          text: { message },
          send: addComment(groupId, postId, body),
          select: (state) => selectPost(state)(groupId, postId)?.comments,
          load: getSinglePost(groupId, postId),
        });
        await dispatch(sending);
        setSentComments((count) => count + 1);
      }
      if (edited) dropSent(images);
      // The edit of another comment may have begun meanwhile.
      setEdited((now) => (now === edited ? undefined : now));
    },
    {
      draft: about,
      done: editedId === undefined ? 'Comment has been added' : 'Comment has been updated',
    },
  );

  /** Ends the change of a comment, or it has gone with its comment. */
  const forget = (commentId: number) => {
    forgetDraft(commentOf(place, commentId));
    setEdited((now) => (now?.id === commentId ? undefined : now));
  };

  return {
    message,
    setMessage: (text: string) => change({ message: text }),
    images,
    addImage: (image: FormPhoto) => setText((now) => ({ ...now, images: [...now.images, image] })),
    removeImage: (image: FormPhoto) => change({ images: images.filter((one) => one !== image) }),
    isEditing: editedId !== undefined,
    isUnsaved: isMine && !isSame({ message, images }, before),
    about,
    edit: (id: number, text: string, pictures?: string[]) =>
      // Without pictures of its own it gets those of the new comment.
      setEdited({
        id,
        message: text,
        images: pictures ?? getDraft<Text>(newComment)?.images ?? [],
      }),
    forget,
    stopEditing: () => edited && forget(edited.id),
    send,
    isSubmitting,
    sentComments,
  };
}

export type CommentBarState = ReturnType<typeof useCommentBar>;
