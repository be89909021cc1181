import { ApiService } from '@/core/api/ApiService';
import { withLists } from '@/core/api/lists';
import { orNull, path } from '@/core/links/paths';
import { changes } from '@/core/requests/answers';
import { unlessDone } from '@/core/requests/failures';
import type { GroupNotifications, GroupPost, GroupPostComment, GroupRecord } from '../records';
import { liking, newest, removal, settled, told } from './changing';

/** An announcement belongs to no group. */
type GroupId = number | null;

export const getGroups = (buildingId: number) =>
  withLists(ApiService.get<GroupRecord[]>(path`/group/building/${buildingId}`));

export const joinGroup = (groupId: number) =>
  changes('groups', ApiService.post<GroupRecord>(path`/group/${groupId}/join`));

export const leaveGroup = (groupId: number) =>
  changes('groups', ApiService.post<GroupRecord>(path`/group/${groupId}/leave`));

export const updateGroupNotifications = (groupId: number, settings: GroupNotifications) =>
  changes(
    'groups',
    settled(() => ApiService.post(path`/group/${groupId}/notifications`, settings)),
  );

export const getPosts = (groupId: number, skip: number, limit: number) =>
  newest(() =>
    withLists(
      ApiService.get<GroupPost[]>(path`/group/${groupId}/post`, { params: { skip, limit } }),
    ),
  );

/** Those of all its groups. */
export const getPostsByBuilding = (buildingId: number, skip: number, limit: number) =>
  withLists(
    ApiService.get<GroupPost[]>(path`/group/building/${buildingId}/post`, {
      params: { skip, limit },
    }),
  );

/** In the answers for one post, the whole group may stand in the place of its id. */
export type SinglePost = Omit<GroupPost, 'groupId'> & { groupId?: GroupRecord | GroupId };

const postPath = (groupId: GroupId, postId: number) =>
  path`/group/${orNull(groupId)}/post/${postId}`;

export const getPost = (groupId: GroupId, postId: number) =>
  newest(() => ApiService.get<SinglePost | null>(postPath(groupId, postId)));

export const approvePost = (groupId: GroupId, postId: number) => {
  const isApproved = async () => {
    const { data, status } = await getPost(groupId, postId);
    return data?.approved ? { data, status } : null;
  };
  return told(
    'groups/posts',
    ApiService.post<SinglePost>(`${postPath(groupId, postId)}/approve`).catch(
      unlessDone(isApproved),
    ),
  );
};

export const addPost = (groupId: number, body: FormData) =>
  told('groups/posts', ApiService.post<GroupPost>(path`/group/${groupId}/post`, body));

export const addPostForGroups = (body: FormData) =>
  told('groups/posts', withLists(ApiService.post<GroupPost[]>('/group/post', body)));

export const editPost = (groupId: GroupId, postId: number, body: FormData) =>
  told(
    'groups/posts',
    settled(() => ApiService.put<GroupPost>(postPath(groupId, postId), body)),
  );

export const deletePost = (groupId: GroupId, postId: number) =>
  removal('groups/posts', postPath(groupId, postId));

export const likePost = (groupId: GroupId, postId: number) =>
  liking('groups/posts', ApiService.post(`${postPath(groupId, postId)}/like`));

export const dislikePost = (groupId: GroupId, postId: number) =>
  liking('groups/posts', ApiService.delete(`${postPath(groupId, postId)}/like`));

const commentPath = (groupId: GroupId, postId: number, commentId: number) =>
  postPath(groupId, postId) + path`/comment/${commentId}`;

export const addComment = (groupId: GroupId, postId: number, body: FormData) =>
  told(
    'groups/posts',
    ApiService.post<GroupPostComment>(`${postPath(groupId, postId)}/comment`, body),
  );

export const editComment = (groupId: GroupId, postId: number, commentId: number, body: FormData) =>
  told(
    'groups/posts',
    settled(() => ApiService.put<GroupPostComment>(commentPath(groupId, postId, commentId), body)),
  );

export const deleteComment = (groupId: GroupId, postId: number, commentId: number) =>
  removal('groups/posts', commentPath(groupId, postId, commentId));

export const likeComment = (groupId: GroupId, postId: number, commentId: number) =>
  liking('groups/posts', ApiService.post(`${commentPath(groupId, postId, commentId)}/like`));

export const dislikeComment = (groupId: GroupId, postId: number, commentId: number) =>
  liking('groups/posts', ApiService.delete(`${commentPath(groupId, postId, commentId)}/like`));
