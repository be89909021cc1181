import { ApiService } from '@/core/api/ApiService';
import { withLists } from '@/core/api/lists';
import { path, query } from '@/core/links/paths';
import type { FeedPost, PostComment } from '../records';
import { changing } from './changing';

/** What is new or changed loads anew by this name. */
export const FEED = 'feed';

export type PostsQuery = { skip?: number; limit?: number; marketing?: boolean };

export const getPosts = ({ skip, limit, marketing = false }: PostsQuery) =>
  withLists(
    ApiService.get<FeedPost[]>(
      `/post${query({ skip: skip || null, limit: limit || null, marketing })}`,
    ),
  );

export const addPost = (body: FormData) => changing(FEED, ApiService.post<FeedPost>('/post', body));

export const editPost = (id: number, body: FormData) =>
  changing(FEED, ApiService.put<FeedPost>(path`/post/${id}`, body));

export const deletePost = (id: number) => changing(FEED, ApiService.delete(path`/post/${id}`));

export const likePost = (id: number) => changing(FEED, ApiService.post(path`/post/${id}/like`));

export const dislikePost = (id: number) =>
  changing(FEED, ApiService.delete(path`/post/${id}/like`));

type CommentBody = { message: string };

export const addComment = (id: number, body: CommentBody) =>
  changing(FEED, ApiService.post<PostComment>(path`/post/${id}/comment`, body));

export const editComment = (id: number, commentId: number, body: CommentBody) =>
  changing(FEED, ApiService.put<PostComment>(path`/post/${id}/comment/${commentId}`, body));

export const deleteComment = (id: number, commentId: number) =>
  changing(FEED, ApiService.delete(path`/post/${id}/comment/${commentId}`));
