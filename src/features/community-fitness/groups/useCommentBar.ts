import { useState } from 'react';
import type { FormPhoto } from '@/components/forms/PhotoRow';
import { forgetDraft, getDraft, useDraft } from '@/core/forms/drafts';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { formWithImages, groupPost, sendOnce } from '../data/sending';
import { addComment, editComment, getSinglePost } from '../state/groupActions';
import { selectPost } from '../state/groups';

type Draft = { message: string; images: FormPhoto[]; editedId?: number; before: string };

const EMPTY: Draft = { message: '', images: [], before: '' };

/** What is being written under a post: a new comment, or a change of an own one. */
export function useCommentBar(groupId: number | null, postId: number) {
  const dispatch = useAppDispatch();
  const about = `${groupPost(groupId, postId)}: comment`;
  const [draft, setDraft, isMine] = useDraft(about, EMPTY);
  const change = (changed: Partial<Draft>) => setDraft((now) => ({ ...now, ...changed }));
  const { message, images } = draft;
  const [sentComments, setSentComments] = useState(0);

  // Somebody may have removed the comment that is being changed: its text can go out as a new one.
  const post = useAppSelector(selectPost)(groupId, postId);
  const editedId = post?.comments?.find(({ id }) => id === draft.editedId)?.id;

  const { submit: send, isSubmitting } = useSubmit(
    async () => {
      const body = formWithImages({ message }, images);
      if (editedId !== undefined) await dispatch(editComment(groupId, postId, editedId, body));
      else {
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
    },
    {
      draft: about,
      done: editedId === undefined ? 'Comment has been added' : 'Comment has been updated',
    },
  );

  return {
    message,
    setMessage: (text: string) => change({ message: text }),
    images,
    addImage: (image: FormPhoto) => setDraft((now) => ({ ...now, images: [...now.images, image] })),
    removeImage: (image: FormPhoto) => change({ images: images.filter((one) => one !== image) }),
    isEditing: editedId !== undefined,
    isUnsaved:
      isMine && (message !== draft.before || images.some((image) => typeof image !== 'string')),
    about,
    edit: (commentId: number, text: string, pictures?: string[]) =>
      setDraft({
        message: text,
        // Without pictures of its own it gets the new ones, but none of the comment that was edited before.
        images: pictures ?? images.filter((image) => typeof image !== 'string'),
        editedId: commentId,
        before: text,
      }),
    /** The comment is gone, and with it its change. */
    forget(commentId: number) {
      if (getDraft<Draft>(about)?.editedId === commentId) forgetDraft(about);
    },
    clear: () => forgetDraft(about),
    send,
    isSubmitting,
    sentComments,
  };
}

export type CommentBarState = ReturnType<typeof useCommentBar>;
