import { PostType } from '@/model/entities';
import type { LocalMedia, Post } from '@/model/records';

declare module '@/store/state' {
  interface RootState {
    readonly posts: PostsState;
  }
}

/**
 * The files of a post stay in `unsentMedia` from its save until they have arrived, and the post offers to send them
 * again when their upload has ended. At a logout they move to a draft (`save/unsentMediaDraft.ts`). After a restart or
 * the next sign-in, `save/unsentMediaWorker.ts` looks for them on the device.
 */
export interface PostsState {
  /** By post, for the posts saved last: the first file of the save, for a retry when the post's upload has failed. */
  readonly localMediaReferences: Readonly<Record<string, LocalMedia>> | null;
  /** By post: all files that have not arrived. */
  readonly unsentMedia: Readonly<Record<string, readonly LocalMedia[]>>;
  /** The posts whose files are being uploaded. Not kept over a restart, which interrupts uploads. */
  readonly uploading: readonly string[];
  /** The posts whose unsent files can be retried: after a restart, the files have to be found on the device first. */
  readonly located: readonly string[];
}

/** How many posts stay in `localMediaReferences`: older ones have long been settled. */
const MAX_REMEMBERED = 20;

export const initialState: PostsState = {
  localMediaReferences: null,
  unsentMedia: {},
  uploading: [],
  located: [],
};

export const postsActionTypeKeys = {
  SAVE_POST_SUCCESS: 'posts/SAVE_POST_SUCCESS',
  UPLOAD_STARTED: 'posts/UPLOAD_STARTED',
  UPLOAD_ENDED: 'posts/UPLOAD_ENDED',
  UNSENT_MEDIA_FOUND: 'posts/UNSENT_MEDIA_FOUND',
  ADMIN_DELETE_POST_REQUEST: 'posts/ADMIN_DELETE_POST_REQUEST',
} as const;

export const actionCreators = {
  savePostSuccess: (postId: string, localMedia?: readonly LocalMedia[]) => ({
    type: postsActionTypeKeys.SAVE_POST_SUCCESS,
    postId,
    localMedia,
  }),
  uploadStarted: (postId: string, files: readonly LocalMedia[]) => ({
    type: postsActionTypeKeys.UPLOAD_STARTED,
    postId,
    files,
  }),
  /** `unsent` contains those of the upload's `files` that have not arrived. */
  uploadEnded: (postId: string, files: readonly LocalMedia[], unsent: readonly LocalMedia[]) => ({
    type: postsActionTypeKeys.UPLOAD_ENDED,
    postId,
    files,
    unsent,
  }),
  /** The files of an earlier run that still have to be sent, with their current paths. */
  unsentMediaFound: (found: PostsState['unsentMedia']) => ({
    type: postsActionTypeKeys.UNSENT_MEDIA_FOUND,
    found,
  }),
  /** Makes the posts worker remove another rider's post. */
  adminDeletePost: (post: Post) => ({ type: postsActionTypeKeys.ADMIN_DELETE_POST_REQUEST, payload: post }),
};

type PostsAction = ReturnType<(typeof actionCreators)[keyof typeof actionCreators]>;

export function postsReducer(state: PostsState = initialState, action: PostsAction): PostsState {
  switch (action.type) {
    case postsActionTypeKeys.SAVE_POST_SUCCESS: {
      const { [action.postId]: earlier, ...others } = state.localMediaReferences ?? {};
      const first = action.localMedia?.[0] ?? earlier;
      const latest = Object.entries(others).slice(1 - MAX_REMEMBERED);
      return {
        ...state,
        localMediaReferences: Object.fromEntries(first ? [...latest, [action.postId, first]] : latest),
      };
    }
    case postsActionTypeKeys.UPLOAD_STARTED: {
      const { postId, files } = action;
      const others = (state.unsentMedia[postId] ?? []).filter((file) => !isAmong(files, file));
      return {
        ...withUnsentMedia(state, { [postId]: [...others, ...files] }),
        uploading: [...state.uploading, postId],
        located: [...new Set([...state.located, postId])],
      };
    }
    case postsActionTypeKeys.UPLOAD_ENDED: {
      const { postId, files, unsent } = action;
      const isStillUnsent = (file: LocalMedia) => !isAmong(files, file) || isAmong(unsent, file);
      const stillUnsent = (state.unsentMedia[postId] ?? []).filter(isStillUnsent);
      // The post may have a second upload, which continues.
      const endedIndex = state.uploading.indexOf(postId);
      const uploading = state.uploading.filter((_, index) => index !== endedIndex);
      return { ...withUnsentMedia(state, { [postId]: stillUnsent }), uploading };
    }
    case postsActionTypeKeys.UNSENT_MEDIA_FOUND:
      return {
        ...withUnsentMedia(state, action.found),
        located: [...new Set([...state.located, ...Object.keys(action.found)])],
      };
    default:
      return state;
  }
}

const isAmong = (files: readonly LocalMedia[], { key }: LocalMedia) => files.some((file) => file.key === key);

/** Removes posts without unsent files. */
const withUnsentMedia = (state: PostsState, changed: PostsState['unsentMedia']): PostsState => ({
  ...state,
  unsentMedia: Object.fromEntries(
    Object.entries({ ...state.unsentMedia, ...changed }).filter(([, files]) => files.length > 0),
  ),
});

/** The version of the media galleries in new posts. */
export const GALLERY_VERSION = 2;

/** New posts of these types are shown in lists before the server's pages contain them. */
export const OptimisticallyRenderedPostTypes = [PostType.ClubPost, PostType.Post] as const;
