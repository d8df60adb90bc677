/*
 * Turns a response of the comments API into a page for a list. A response without a page gives
 * `null`, while a failed request rejects.
 */
import * as api from '@/api/posts';
import type { Comment } from '@/model/records';
import type { PageRequest } from '@/shared/lists/dataSource';
import { handlePaginatedResponse, type KeyedPage } from '@/store/domain/lists';

export type CommentsPage = KeyedPage<Comment> | null;

/** Fetches a page of comments on a post. */
export async function fetchComments(postId: string, params?: PageRequest): Promise<CommentsPage> {
  return handlePaginatedResponse((await api.fetchComments(postId, { ...params })).data) ?? null;
}
