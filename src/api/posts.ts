import { Analytics, Prefixes } from '@/core/analytics';
import { getCurrentUserId } from '@/core/currentUserId';
import { ActionTypes } from '@/model/commands';
import type { PostType } from '@/model/entities';
import { Paths } from '@/model/paths';
import type { Comment, Like, Liker, PaginatedResponse, Post } from '@/model/records';
import { type ActionResult, createAction } from './actions';
import { type HttpResponse, http } from './http';
import { startupCache } from './startupCache';
import { v2ApiUrl, withIds } from './urls';

export const pinnedPostsEndpoint = `${v2ApiUrl}${Paths.POSTS}/pinned`;

/** Fetches a page of posts, comments or likes. */
export function fetchData<Data>(url: string, params: PageParameters = {}): Promise<HttpResponse<Data>> {
  return startupCache.hit({ url, params });
}

/** The page itself, without the rest of the response. */
export const fetchPage = async <Item>(
  url: string,
  params?: PageParameters,
): Promise<PaginatedResponse<Item>> => (await fetchData<PaginatedResponse<Item>>(url, params)).data;

/** Selects the page; with a list of cursors instead of `after` when the feed has several sources. */
export type PageParameters = Readonly<Record<string, unknown>>;

export async function fetchComments(
  postId: string,
  params?: PageParameters,
): Promise<HttpResponse<PaginatedResponse<Comment>>> {
  return fetchData(withIds(v2ApiUrl + Paths.POSTS, postId) + Paths.COMMENTS, params);
}

export async function fetchLikes(postId: string, params?: PageParameters): Promise<PaginatedResponse<Liker>> {
  return fetchPage(`${withIds(v2ApiUrl + Paths.POSTS, postId)}/likes`, params);
}

type PostsResponse = HttpResponse<PaginatedResponse<Post>>;

export function fetchUpdates(
  url: string,
  body: { readonly items: readonly { readonly id: string; readonly updated_at?: number }[] },
): Promise<PostsResponse> {
  return http.post(url, body);
}

/** The response contains those of the posts that have changed since `updatedAt`. */
export function fetchPostUpdates(
  posts: readonly Pick<Post, 'id' | 'updatedAt'>[] = [],
): Promise<PostsResponse> {
  const items = posts.map(({ id, updatedAt }) => ({ id, updated_at: updatedAt }));
  return fetchUpdates(`${v2ApiUrl}${Paths.POSTS}/updates`, { items });
}

export function fetchPinnedPosts(): Promise<PostsResponse> {
  return startupCache.hit({ url: pinnedPostsEndpoint });
}

export async function fetchPinnedClubPosts(clubId: string): Promise<PostsResponse> {
  return http.get(`${withIds(`${v2ApiUrl}/clubs`, clubId)}/pinned`);
}

export async function fetchPost(id: string): Promise<HttpResponse<{ readonly data: Post }>> {
  return http.get(withIds(v2ApiUrl + Paths.POSTS, id));
}

/** `ownerId` is the club of a club post, else the post's author. */
export function likePost(
  ownerId: string,
  postId: string,
  type: PostType,
  mediaType: string | undefined,
  hasImage: boolean,
  authorName?: string,
  profilePhotoUrl?: string,
): Promise<ActionResult> {
  Analytics.logEvent(Prefixes.POST)
    .like()
    .sendWithParameters({ postId, userId: getCurrentUserId(), ownerId, type, mediaType, hasImage });
  return createAction(ActionTypes.SAVE_LIKE, formatLike(ownerId, postId, type, authorName, profilePhotoUrl));
}

export function unlikePost(
  ownerId: string,
  postId: string,
  type: PostType,
  mediaType: string | undefined,
  hasImage: boolean,
): Promise<ActionResult> {
  Analytics.logEvent(Prefixes.POST)
    .unlike()
    .sendWithParameters({ postId, ownerId, userId: getCurrentUserId(), type, mediaType, hasImage });
  return createAction(ActionTypes.DELETE_LIKE, formatLike(ownerId, postId, type));
}

const formatLike = (
  ownerId: string,
  postId: string,
  type: PostType,
  authorName = '',
  profilePhotoUrl = '',
): Like => ({ ownerId, postId, type, authorName, profilePhotoUrl });

/** A comment as the client sends it. The remaining fields are set later. */
export type NewComment = Omit<Comment, 'id' | 'userId' | 'createdAt' | 'isDeleted' | 'optimistic'>;

/** The result's `id` is the new comment's. */
export function createComment(comment: NewComment): Promise<ActionResult> {
  return createAction(ActionTypes.SAVE_COMMENT, {
    authorName: comment.authorName,
    profilePhotoUrl: comment.profilePhotoUrl,
    createdAt: Date.now(),
    text: comment.text,
    richText: comment.richText,
    mentions: comment.mentions,
    clientId: comment.clientId,
    postId: comment.postId,
    ownerId: comment.ownerId,
    threadId: comment.threadId,
    threadType: comment.threadType,
    type: comment.type,
    authorIsAdmin: comment.authorIsAdmin,
    accountTypes: comment.accountTypes,
  } satisfies Record<keyof NewComment | 'createdAt', unknown>);
}

export function deleteComment(userId: string, comment: Comment): Promise<ActionResult> {
  const { id, postId } = comment;
  Analytics.logEvent(Prefixes.POST).comment_delete().sendWithParameters({ postId, commentId: id, userId });
  return createAction(ActionTypes.DELETE_COMMENT, { ...comment, _id: id });
}

export function pinPost({ id }: Pick<Post, 'id'>): Promise<ActionResult> {
  Analytics.logEvent(Prefixes.POST).pin().sendWithParameters({ postId: id, userId: getCurrentUserId() });
  return createAction(ActionTypes.PIN_POST, { id });
}

export function unpinPost({ id }: Pick<Post, 'id'>): Promise<ActionResult> {
  Analytics.logEvent(Prefixes.POST).unpin().sendWithParameters({ postId: id, userId: getCurrentUserId() });
  return createAction(ActionTypes.UNPIN_POST, { id });
}

export function requestDelete(post: Post, userId: string): Promise<ActionResult> {
  Analytics.logEvent(Prefixes.POST).delete().sendWithParameters({ postId: post.id, userId });
  return createAction(ActionTypes.DELETE_POST, post);
}

/** An administrator removes somebody's post. */
export function requestAdminDelete(post: Post): Promise<ActionResult> {
  return createAction(ActionTypes.ADMIN_DELETE_POST, post);
}
