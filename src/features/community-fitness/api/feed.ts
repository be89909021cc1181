import { ApiService } from '@/core/api/ApiService';
import { withLists } from '@/core/api/lists';
import { path, query } from '@/core/links/paths';
import type { FeedPost, PostComment } from '../records';
import { liking, newest, removal, settled, told } from './changing';

export type PostsQuery = { skip?: number; limit?: number; marketing?: boolean };

export const getPosts = ({ skip, limit, marketing = false }: PostsQuery) =>
  newest(() =>
    withLists(
      ApiService.get<FeedPost[]>(
        `/post${query({ skip: skip || null, limit: limit || null, marketing })}`,
      ),
    ),
  );

export const addPost = (body: FormData) => told('feed', ApiService.post<FeedPost>('/post', body));

export const editPost = (id: number, body: FormData) =>
  told(
    'feed',
    settled(() => ApiService.put<FeedPost>(path`/post/${id}`, body)),
  );

export const deletePost = (id: number) => removal('feed', path`/post/${id}`);

export const likePost = (id: number) => liking('feed', ApiService.post(path`/post/${id}/like`));

export const dislikePost = (id: number) =>
  liking('feed', ApiService.delete(path`/post/${id}/like`));

type CommentBody = { message: string };

export const addComment = (id: number, body: CommentBody) =>
  told('feed', ApiService.post<PostComment>(path`/post/${id}/comment`, body));

export const editComment = (id: number, commentId: number, body: CommentBody) =>
  told(
    'feed',
    settled(() => ApiService.put<PostComment>(path`/post/${id}/comment/${commentId}`, body)),
  );

export const deleteComment = (id: number, commentId: number) =>
  removal('feed', path`/post/${id}/comment/${commentId}`);
