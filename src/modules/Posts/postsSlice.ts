import type { UnknownAction } from '@reduxjs/toolkit';
import { I18n } from '@/localization';
import { ShareableSettings } from '@/model/community';
import { PostType } from '@/model/entities';
import type { LocalMedia, Post } from '@/model/records';

declare module '@/store/state' {
  interface RootState {
    readonly posts: PostsState;
  }
}

export interface PostsState {
  /** By post: the first file with which it was saved, to send it again after a failed upload. */
  readonly localMediaReferences: Readonly<Record<string, LocalMedia>> | null;
}

export const initialState: PostsState = { localMediaReferences: null };

export const postsActionTypeKeys = {
  SAVE_POST_SUCCESS: 'posts/SAVE_POST_SUCCESS',
  ADMIN_DELETE_POST_REQUEST: 'posts/ADMIN_DELETE_POST_REQUEST',
} as const;

export const actionCreators = {
  savePostSuccess: (postId: string, localMedia?: readonly LocalMedia[]) => ({
    type: postsActionTypeKeys.SAVE_POST_SUCCESS,
    postId,
    localMedia,
  }),
  /** Has the posts worker take down another rider's post. */
  adminDeletePost: (post: Post) => ({ type: postsActionTypeKeys.ADMIN_DELETE_POST_REQUEST, payload: post }),
};

type PostsAction = ReturnType<(typeof actionCreators)[keyof typeof actionCreators]>;

export function postsReducer(state: PostsState = initialState, unknown: UnknownAction): PostsState {
  const action = unknown as PostsAction;
  if (action.type !== postsActionTypeKeys.SAVE_POST_SUCCESS) return state;
  const [first] = action.localMedia ?? [];
  return {
    localMediaReferences: { ...state.localMediaReferences, ...(first && { [action.postId]: first }) },
  };
}

/** The version of the media galleries that posts get today. */
export const GALLERY_VERSION = 2;

/** New posts of these types are in the lists at once, before the server's pages hold them. */
export const OptimisticallyRenderedPostTypes = [PostType.ClubPost, PostType.Post] as const;

const { ResourceOwner, OwnersSubscribers, ResourceSubscribers, Everyone } = ShareableSettings;

/** Who may see a post, as the composer offers it, in the language of the moment. */
export const getPostShareableSettings = () => ({
  owner: {
    keys: [ResourceOwner],
    label: I18n.t('client.newsFeedTab.composeScreen.shareableSetting.options.owner'),
  },
  ownersSubscribers: {
    keys: [ResourceOwner, OwnersSubscribers],
    label: I18n.t('client.newsFeedTab.composeScreen.shareableSetting.options.onwersSubscribers'),
  },
  subscribers: {
    keys: [ResourceOwner, ResourceSubscribers],
    label: I18n.t('client.newsFeedTab.composeScreen.shareableSetting.options.subscribers'),
  },
  everyone: {
    keys: [ResourceOwner, ResourceSubscribers, Everyone],
    label: I18n.t('client.newsFeedTab.composeScreen.shareableSetting.options.everyone'),
  },
});
