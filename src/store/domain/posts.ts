import { ActivityPrivacyMode, PostType } from '@/model/entities';
import type { ActivityUserContent, Post, ProfileReference } from '@/model/records';
import { useAppDispatch } from '@/store/hooks';
import type { RootState } from '@/store/state';
import { cleanRecord } from '../cleanRecord';
import { createEntityMap, type EntityMap, entriesOf, withRecords } from './entityMap';
import { type Subscribers, updateEntity } from './updateEntity';

/** A post that was liked, commented on or deleted here before it was loaded. */
type PostStub = Pick<Post, 'likeCount' | 'likedByMe' | 'commentCount' | 'isDeleted' | 'isHidden'> & {
  readonly data?: undefined;
};

/** The whole post is loaded once `data` is set. */
export type StoredPost = Post | PostStub;
export type PostMap = EntityMap<StoredPost>;

export interface UpdateOptions {
  /** False adds only new records, and leaves existing ones as they are. */
  readonly canUpdate?: boolean;
}

export const actionTypeKeys = {
  ADD_LIKE: 'domain:post/ADD_LIKE',
  REMOVE_LIKE: 'domain:post/REMOVE_LIKE',
  INCREMENT_COMMENT_COUNT: 'domain:post/INCREMENT_COMMENT_COUNT',
  DECREMENT_COMMENT_COUNT: 'domain:post/DECREMENT_COMMENT_COUNT',
  UPDATE_POSTS: 'domain:post/UPDATE_POSTS',
  BLOCKS_UPDATED: 'domain:post/BLOCKS_UPDATED',
} as const;

const updatePosts = (
  posts: Readonly<Record<string, Partial<Post>>>,
  subscribers?: Subscribers,
  opts: UpdateOptions = {},
) => ({ type: actionTypeKeys.UPDATE_POSTS, payload: { posts, subscribers, opts } });

const updatePost = (
  post: Partial<Post> & Pick<Post, 'id'>,
  subscribers?: Subscribers,
  opts?: UpdateOptions,
) => updatePosts({ [post.id]: post }, subscribers, opts);

export const actionCreators = {
  addLike: (id: string) => ({ type: actionTypeKeys.ADD_LIKE, payload: { id } }),
  removeLike: (id: string) => ({ type: actionTypeKeys.REMOVE_LIKE, payload: { id } }),
  incrementCommentCount: (id: string) => ({ type: actionTypeKeys.INCREMENT_COMMENT_COUNT, payload: { id } }),
  decrementCommentCount: (id: string) => ({ type: actionTypeKeys.DECREMENT_COMMENT_COUNT, payload: { id } }),
  updatePosts,
  updatePost,
  deletePost: (id: string) => updatePost({ id, isDeleted: true }),
  /** Takes the riders whom I blocked and those who blocked me, as one list. */
  blocksUpdated: (blocked: readonly ProfileReference[]) => ({
    type: actionTypeKeys.BLOCKS_UPDATED,
    payload: blocked,
  }),
};

type PostAction = ReturnType<(typeof actionCreators)[keyof typeof actionCreators]>;

/** In the store these are lists, never null. */
const listDefaults: Partial<Post> = {
  accountTypes: [],
  attachments: [],
  feedKeys: [],
  imageUrls: [],
  shareable: [],
  videos: [],
};

/** The defaults for a ride whose text and privacy settings the server left out. */
const noUserContent: ActivityUserContent = {
  title: '',
  text: '',
  richText: null,
  mentions: null,
  hideSpeeds: true,
  privacyMode: ActivityPrivacyMode.Public,
};

function cleanPost(post: Partial<Post>): Partial<Post> {
  const { data } = post;
  // A whole post that was gone is back: its author has unblocked the rider, or it was restored.
  const cleaned = cleanRecord(data ? { isDeleted: false, ...post } : post, listDefaults);
  if (data?.type !== PostType.Activity || data.userContent) return cleaned;
  return { ...cleaned, data: { ...data, userContent: noUserContent } };
}

/**
 * The rider's own like stays as this device knows it: a page may be from before the tap. Then its count is, too, and is
 * corrected by this like.
 */
function withStoredLike(stored: StoredPost | undefined, received: Partial<Post>): Partial<Post> {
  const { likedByMe, ...post } = received;
  if (typeof stored?.likedByMe !== 'boolean') return received;
  if (typeof likedByMe !== 'boolean' || likedByMe === stored.likedByMe || !('likeCount' in post)) return post;
  return { ...post, likeCount: Math.max(0, (post.likeCount ?? 0) + (stored.likedByMe ? 1 : -1)) };
}

const defaultPost: PostStub = { commentCount: undefined, likeCount: undefined };

export function postReducer(posts: PostMap = createEntityMap(), action: PostAction): PostMap {
  switch (action.type) {
    case actionTypeKeys.ADD_LIKE:
    case actionTypeKeys.REMOVE_LIKE:
    case actionTypeKeys.INCREMENT_COMMENT_COUNT:
    case actionTypeKeys.DECREMENT_COMMENT_COUNT: {
      const { id } = action.payload;
      return id ? withRecords(posts, [[id, singlePostReducer(posts[id], action)]]) : posts;
    }
    case actionTypeKeys.UPDATE_POSTS: {
      const { posts: incoming, subscribers, opts } = action.payload;
      return withRecords(
        posts,
        Object.entries(incoming ?? {}).flatMap(([id, post]) => {
          const stored = posts[id];
          if (stored && opts?.canUpdate === false) return [];
          return [[id, updateEntity(stored, withStoredLike(stored, cleanPost(post)), subscribers)]];
        }),
      );
    }
    case actionTypeKeys.BLOCKS_UPDATED: {
      const blocked = new Set(action.payload.map(({ _id }) => _id));
      return createEntityMap(
        entriesOf(posts).filter(([, post]) => !(post.data && blocked.has(post.ownerId))),
      );
    }
    default:
      return posts;
  }
}

function singlePostReducer(post: StoredPost = defaultPost, action: PostAction): StoredPost {
  switch (action.type) {
    case actionTypeKeys.INCREMENT_COMMENT_COUNT:
      return { ...post, commentCount: (post.commentCount || 0) + 1 };
    case actionTypeKeys.DECREMENT_COMMENT_COUNT:
      return { ...post, commentCount: (post.commentCount || 1) - 1 };
    case actionTypeKeys.ADD_LIKE:
      return { ...post, likeCount: (post.likeCount || 0) + 1, likedByMe: true };
    case actionTypeKeys.REMOVE_LIKE:
      return { ...post, likeCount: (post.likeCount || 1) - 1, likedByMe: false };
    default:
      return post;
  }
}

export const getPost = (state: RootState, id: string): StoredPost => state.domain.posts[id] ?? defaultPost;

/**
 * The screen of a single post passes the post's id as subscriber, so that the post stays in the store when its feed
 * is removed.
 */
export function useUpdatePost() {
  const dispatch = useAppDispatch();
  return (post: Partial<Post> & Pick<Post, 'id'>, subscribers?: Subscribers) => {
    dispatch(updatePost(post, subscribers));
  };
}
