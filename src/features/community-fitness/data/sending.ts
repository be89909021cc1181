import { whenLost } from '@/core/requests/failures';
import { sendIfMissing } from '@/core/requests/sendIfMissing';
import { selectProfileData } from '@/core/session/state';
import type { AsyncAction, RootState } from '@/core/store';
import { createFormData } from '@/core/utils/formData';
import type { FormPhoto } from '@/core/utils/pictures';
import { getTrimmedString } from '@/core/utils/text';

/** A form with "image1", "image2" and so on: new pictures as files, stored ones by their names. */
export const formWithImages = (fields: object, images: FormPhoto[]) =>
  createFormData({
    ...fields,
    ...Object.fromEntries(images.map((image, index) => [`image${index + 1}`, image])),
  });

/** What is written about a post waits under its name: "feed post 12: comment". */
export const feedPost = (id: number) => `feed post ${id}`;
export const groupPost = (groupId: number | null, id: number) => `post ${id} of group ${groupId}`;
/** A new comment or, with its id, the change of one. */
export const commentOf = (post: string, id?: number) =>
  id === undefined ? `${post}: comment` : `${post}: comment ${id}`;

type Text = { title?: string; message: string };
export type Written = Text & {
  id: number;
  createdAt: number;
  author?: { email?: string; userEmail?: string } | null;
};

type Sending = {
  what: 'post' | 'comment';
  /** Where it waits: an earlier try from there may have arrived. */
  draft: string;
  text: Text;
  send: AsyncAction;
  /** What stands in the same place. */
  select: (state: RootState) => Written[] | undefined;
  /** Brings that anew. Absent where it waits for review, and nobody can look. */
  load?: AsyncAction<unknown>;
};

/** Whether the person with this e-mail has written it since then. */
export const hasWrittenSince = (
  since: number,
  email: string,
  { author, createdAt }: Pick<Written, 'author' | 'createdAt'>,
) => createdAt > since && (author?.email ?? author?.userEmail) === email;

/** How many posts it looks through for one whose answer got lost: others may stand above the newest. */
export const LOOKED_THROUGH = 100;

/**
 * Sends a post or a comment. Sent again after a lost answer it would stand there twice, so the app looks
 * for it first, also where it was ended meanwhile.
 */
export const sendOnce =
  ({ what, draft, text, send, select, load }: Sending): AsyncAction =>
  async (dispatch, getState) => {
    const { email } = selectProfileData(getState());
    const isThere = async (since: number) => {
      if (!load) return false;
      await dispatch(load);
      const isIt = (one: Written) =>
        hasWrittenSince(since, email, one) &&
        one.title === text.title &&
        one.message === text.message;
      return select(getState())?.some(isIt) ?? false;
    };
    const advice = load
      ? 'Please look before you send it again.'
      : 'It would wait for review now: please ask the management before you send it again.';
    // Its author may be writing the next one by now.
    const name = getTrimmedString((text.title || text.message).trim(), 40);
    const it = name ? `${what} “${name}”` : what;
    await sendIfMissing(draft, () => dispatch(send), isThere).catch(
      whenLost(`We don't know whether your ${it} has arrived. ${advice}`),
    );
  };
