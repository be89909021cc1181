import type { FormPhoto } from '@/components/forms/PhotoRow';
import { selectBuildingFeedFlags, selectBuildingIdFromSession } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { usePlaceOfNew } from '@/core/forms/drafts';
import { leave, SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { formWithImages, groupPost, LOOKED_THROUGH, sendOnce } from '../data/sending';
import { addNewPost, addNewPostForGroups, editPost, getPosts } from '../state/groupActions';
import { selectGroupById } from '../state/groups';
import { UNDER_REVIEW } from '../underReview';

export type PostValues = {
  title: string;
  message: string;
  images: FormPhoto[];
  /** The groups that a new one is for. */
  groupIds: number[];
};

/** Sends the post of the form to its groups, and leads on from there. */
export function useSendPost({ navigation, route }: ScreenProps<'GroupNewPost'>) {
  const { groupId, post, role } = route.params ?? {};
  const isResident = role === 'Client';
  const place = usePlaceOfNew(`group ${groupId ?? 'any'}: new post`);
  const draft = post ? `${groupPost(post.groupId, post.id)}: edit` : place;
  const dispatch = useAppDispatch();
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const { groupsPostReview } = useAppSelector(selectBuildingFeedFlags);
  const isReviewed = Boolean(isResident && !post && groupsPostReview);

  const send = ({ groupIds, images, ...text }: PostValues) => {
    if (post) return dispatch(editPost(post.groupId, post.id, formWithImages(text, images)));
    const [first, ...others] = groupIds;
    const targets = others.length > 0 && { groups: groupIds, buildings: [buildingId] };
    const body = formWithImages({ ...text, ...targets }, images);
    return dispatch(
      sendOnce({
        what: 'post',
        draft,
        text,
        send: targets
          ? addNewPostForGroups(groupIds, body)
          : addNewPost(first, body, groupsPostReview),
        // It goes to all of them or to none.
        select: (state) => selectGroupById(state)(first)?.posts,
        load: isReviewed ? undefined : getPosts(first, 0, LOOKED_THROUGH),
      }),
    );
  };

  /** In the form's place where the group isn't below it, as after a notice. */
  const openGroup = () =>
    groupId ? navigation.popTo(SCREEN_NAMES.APP_GROUP_VIEW, { groupId }) : leave(navigation);

  const leadOn = () => {
    const isHere = navigation.isFocused();
    if (isHere && isReviewed) {
      // In the form's place: the way back must not lead to a post that has been sent.
      return navigation.replace(SCREEN_NAMES.APP_CONFIRM_SUCCESS, {
        ...UNDER_REVIEW,
        buttonText: 'Go to groups',
        onButtonClick: openGroup,
        redirectLink: SCREEN_NAMES.APP_GROUP_VIEW,
        redirectParams: { groupId },
      });
    }
    if (isHere && isResident) openGroup();
    else leave(navigation);
    const done = post ? 'updated' : isReviewed ? 'submitted' : 'created';
    showMessage({ type: 'success', message: `Post has been ${done}` });
  };

  return { draft, send, leadOn };
}
