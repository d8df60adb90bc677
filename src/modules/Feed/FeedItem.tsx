/*
 * Chooses how a feed shows a post from the post's type, and carries out the hiding of a post.
 * Posts, events and club posts go to PostItem and activities to FeedActivity, both with a divider
 * below; the remaining types render nothing and log a warning. Hiding goes through an optimistic
 * update: the store changes first, then the command is sent, and success is announced only once
 * the update has reported it.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { createAction } from '@/api/actions';
import { Analytics, Prefixes } from '@/core/analytics';
import { getCurrentUserId } from '@/core/currentUserId';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import { PostType } from '@/model/entities';
import { MediaAutoplayBehaviour } from '@/modules/Posts/media/mediaOfPost';
import { PostItem } from '@/modules/Posts/PostItem';
import type { PostItemProps } from '@/modules/Posts/postItemProps';
import { FeedActivity } from '@/modules/Tracking/FeedActivity';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { hidingOf } from '@/store/domain/deletionOf';
import { getPost } from '@/store/domain/posts';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { useOptimisticUpdate } from '@/store/optimisticUpdate';
import { useEditPost } from './useEditPost';

/**
 * The omitted props are the ones FeedItem sets itself, after spreading the caller's props.
 */
export type FeedItemProps = Omit<PostItemProps, 'mediaAutoplay' | 'onHide' | 'onEditPost'>;

/** A post in a list, by its type, with a line below it. */
export function FeedItem(props: FeedItemProps) {
  const { item, feed } = props;
  const { id } = item;
  const type = item.type ?? item.data.type;
  const autoplays = useAppSelector(({ settings }) => settings.videoAutoplay);
  const hide = useHidePost(feed);
  const edit = useEditPost();

  // All hooks are called above this switch, so their order stays the same when an item's type
  // changes.
  switch (type) {
    case PostType.Post:
    case PostType.Event:
    case PostType.ClubPost:
      return (
        <>
          <PostItem
            {...props}
            mediaAutoplay={autoplays && MediaAutoplayBehaviour.IN_VIEWPORT}
            onHide={() => void hide(id)}
            onEditPost={edit}
          />
          <Divider />
        </>
      );
    case PostType.Activity:
      return (
        <>
          <FeedActivity item={item} />
          <Divider />
        </>
      );
    default:
      // The check on the type is made at compile time: a new PostType without a case of its own
      // fails here. Saved data can still bring other strings at run time, and they end up here
      // too.
      return <Unknown id={id} type={type satisfies PostType.Ride | PostType.ClubRide} />;
  }
}

const Divider = styled(View)((theme) => ({
  height: 1,
  marginTop: spacing(1),
  marginHorizontal: spacing(1),
  backgroundColor: theme.textFaint,
}));

/** A post of an unknown type, which a newer application may have saved, is left out of the list. */
function Unknown({ id, type }: { id: string; type: string }) {
  // Logged from an effect, so that rendering the list again doesn't repeat the warning for the
  // same post and type.
  useEffect(() => logger.warn(`Invalid post type ${type} on post ${id}`), [type, id]);
  return null;
}

function useHidePost(feed: string) {
  const { getState } = useAppStore();
  const update = useOptimisticUpdate();
  const notificationBar = useNotificationBar();
  return async (postId: string) => {
    Analytics.logEvent(Prefixes.POST).hide().sendWithParameters({ postId, feed, userId: getCurrentUserId() });
    // Read when the rider hides the post, not when the row renders, and before the update marks it
    // as hidden. The command therefore carries the post's latest state from before the change.
    const post = getPost(getState(), postId);
    const isHidden = await update(
      {
        ...hidingOf(postId),
        // The id comes after the spread, so it wins over whatever id the stored post has.
        send: () => createAction(ActionTypes.HIDE_POST, { ...post, id: postId }),
      },
      true,
      I18n.t('client.errors.general'),
    );
    if (isHidden) notificationBar.success('Post hidden');
  };
}
