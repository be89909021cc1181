import { useState } from 'react';
import type { FormPhoto } from '@/components/forms/PhotoRow';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import { formWithImages, tellIfLost } from '../sending';
import { addComment, editComment } from '../state/groupActions';

/** What is being written under a post: a new comment, or a change of an own one. */
export function useCommentBar(groupId: number | null, postId: number) {
  const dispatch = useAppDispatch();
  const [message, setMessage] = useState('');
  const [images, setImages] = useState<FormPhoto[]>([]);
  const [editedId, setEditedId] = useState<number>();

  const clear = () => {
    setMessage('');
    setImages([]);
    setEditedId(undefined);
  };
  const { submit: send, isSubmitting } = useSubmit(async () => {
    const body = formWithImages({ message }, images);
    if (editedId !== undefined) await dispatch(editComment(groupId, postId, editedId, body));
    else await dispatch(addComment(groupId, postId, body)).catch(tellIfLost('comment'));
    clear();
  });

  return {
    message,
    setMessage,
    images,
    addImage: (image: FormPhoto) => setImages((before) => [...before, image]),
    removeImage: (image: FormPhoto) => setImages((before) => before.filter((one) => one !== image)),
    isEditing: editedId !== undefined,
    edit(commentId: number, text: string, pictures?: string[]) {
      setMessage(text);
      if (pictures) setImages(pictures);
      setEditedId(commentId);
    },
    /** The comment is gone, and with it its change. */
    forget: (commentId: number) => {
      if (commentId === editedId) clear();
    },
    clear,
    send,
    isSubmitting,
  };
}

export type CommentBarState = ReturnType<typeof useCommentBar>;
