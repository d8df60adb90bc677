import type { ReactElement } from 'react';
import { shallowEqual } from 'react-redux';
import type { Post } from '@/model/records';
import { isViewable } from '@/modules/Posts/isViewable';
import type { PinActions } from '@/modules/Posts/postItemProps';
import { type PostsOnScreen, useIsOnScreen } from '@/modules/Posts/postsOnScreen';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { useIsScreenFocused } from '@/shared/navigation/useIsScreenFocused';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { getPost } from '@/store/domain/posts';
import { useAppSelector } from '@/store/hooks';
import { FeedItem, type FeedItemProps } from './FeedItem';

/** Options that the screen sets for all posts of its list. */
export interface PostRowOptions
  extends Pick<FeedItemProps, 'active' | 'readOnly' | 'disableSharing' | 'isMember' | 'canModeratePost'> {
  /** Which way a post can be pinned or unpinned, if any. */
  getPinAction?: (post: Post, isPinned: boolean) => PinActions | null;
  /** Replaces the usual row. */
  renderItem?: (row: { item: Post; index: number }) => ReactElement | null;
}

interface PostRowProps extends PostRowOptions {
  id: string;
  index: number;
  feed: string;
  namespace: string;
  /** Those of which enough is visible to start a video. */
  postsInViewport: PostsOnScreen;
}

/**
 * Each row selects its post from the store itself, so that a like renders one row and not the list. A post that
 * can't be rendered is left out: posts come from other riders' devices.
 */
export function PostRow({
  id,
  index,
  namespace,
  postsInViewport,
  getPinAction,
  renderItem,
  ...options
}: PostRowProps) {
  const post = useAppSelector((state) => getPost(state, id));
  const myProfileId = useMyProfileId();
  const pinnedKeys = useAppSelector((state) => state.feed[namespace]?.pinnedKeys, shallowEqual);
  const inViewport = useIsOnScreen(postsInViewport, id);
  const isFocused = useIsScreenFocused();

  if (!isViewable(myProfileId, post)) return null;
  if (renderItem) return <LocalErrorBoundary>{renderItem({ item: post, index })}</LocalErrorBoundary>;
  const isPinned = pinnedKeys?.includes(id) ?? false;
  return (
    <LocalErrorBoundary>
      <FeedItem
        {...options}
        item={post}
        inViewport={isFocused && inViewport}
        pinAction={getPinAction?.(post, isPinned)}
        isPinned={isPinned}
        namespace={namespace}
      />
    </LocalErrorBoundary>
  );
}
