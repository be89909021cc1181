import type {
  GroupLike,
  GroupPost,
  GroupPostComment,
  GroupRecord,
  PlaceholderGroup,
} from '../records';
import { changeById, withoutThose } from './lists';

type HeldGroup = GroupRecord | PlaceholderGroup;

export type GroupsState = { groups: HeldGroup[] };

export type PostAddress = { groupId: number | null; postId: number };
export type CommentAddress = PostAddress & { commentId: number };

/*
 * Everything is found by its group first. The feed and the maintenance requests use some of the same
 * action types without naming a group, and so change nothing here.
 */
export const withGroup = (
  state: GroupsState,
  groupId: number | null,
  change: (group: HeldGroup) => HeldGroup,
): GroupsState => ({ ...state, groups: changeById(state.groups, groupId, change) });

export const withPosts = (
  state: GroupsState,
  groupId: number | null,
  change: (posts: GroupPost[]) => GroupPost[],
) => withGroup(state, groupId, (group) => ({ ...group, posts: change(group.posts ?? []) }));

export const withPost = (
  state: GroupsState,
  { groupId, postId }: PostAddress,
  change: (post: GroupPost) => Partial<GroupPost>,
) =>
  withGroup(state, groupId, (group) =>
    group.posts
      ? {
          ...group,
          posts: changeById(group.posts, postId, (post) => ({ ...post, ...change(post) })),
        }
      : group,
  );

export const withComments = (
  state: GroupsState,
  address: PostAddress,
  change: (comments: GroupPostComment[]) => GroupPostComment[],
) => withPost(state, address, ({ comments }) => ({ comments: comments && change(comments) }));

type Liked = { likes?: GroupLike[] };
export const disliked = ({ likes }: Liked, { author }: GroupLike) => ({
  likes: likes?.filter((like) => like.author?.email !== author.email),
});
export const liked = (post: Liked, like: GroupLike) => ({
  likes: [...(disliked(post, like).likes ?? []), like],
});

export const withLikes = (
  state: GroupsState,
  address: CommentAddress,
  change: (comment: GroupPostComment) => Liked,
) =>
  withComments(state, address, (comments) =>
    changeById(comments, address.commentId, (comment) => ({ ...comment, ...change(comment) })),
  );

/** New or fresh posts come first; a former copy of theirs goes. */
export const putFirst = (fresh: GroupPost[], posts: GroupPost[]) => [
  ...fresh,
  ...withoutThose(posts, fresh),
];

/** The posts that are there stay until they load anew: somebody may be reading one of them. */
export function withGroups(state: GroupsState, groups: GroupRecord[]): GroupsState {
  const held = new Map(state.groups.map(({ id, posts }) => [id, posts]));
  const placeholders = state.groups.filter(
    ({ id, name }) => name === undefined && !groups.some((group) => group.id === id),
  );
  const withPosts = groups.map((group) => ({ ...group, posts: held.get(group.id) }));
  return { ...state, groups: [...withPosts, ...placeholders] };
}

export function withSinglePost(state: GroupsState, post: GroupPost): GroupsState {
  if (state.groups.some(({ id }) => id === post.groupId)) {
    return withPosts(state, post.groupId, (posts) =>
      posts.some(({ id }) => id === post.id)
        ? changeById(posts, post.id, () => post)
        : [...posts, post],
    );
  }
  return { ...state, groups: [...state.groups, { id: post.groupId, posts: [post] }] };
}
