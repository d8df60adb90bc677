import { useNavigation } from '@react-navigation/native';
import { createAction } from '@/api/actions';
import { requestDelete } from '@/api/posts';
import { Analytics, Prefixes } from '@/core/analytics';
import { useConfig } from '@/core/config/ConfigProvider';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { channels } from '@/model/channels';
import { ActionTypes } from '@/model/commands';
import { DomainObjects } from '@/model/entities';
import { ChannelDomains } from '@/model/notifications';
import type { Post } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { delay } from '@/platform/delay';
import { openDynamicActionSheet } from '@/shared/components/useDynamicActionSheet';
import { confirm } from '@/shared/modals/confirm';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useToggleFollow } from '@/shared/profile/useFollow';
import { deletionOf } from '@/store/domain/deletionOf';
import { getPost } from '@/store/domain/posts';
import { useAppStore } from '@/store/hooks';
import { getIsFollowing } from '@/store/myProfile/selectors';
import { useOptimisticUpdate } from '@/store/optimisticUpdate';
import { useSaveSettings } from '@/store/settings/saveSettings';
import { isViewable } from './isViewable';
import { getMenuActions, type MenuAction, menuEntries } from './menuEntries';
import { getPinnedIds, isPinPending, pinUpdate } from './pinning';
import type { PostItemProps } from './postItemProps';
import { actionCreators } from './postsSlice';
import { useSharePost } from './useSharePost';

const MENU_CLOSES_MS = 300;

interface PostMenuProps
  extends Pick<
    PostItemProps,
    'feed' | 'canModeratePost' | 'pinAction' | 'namespace' | 'onHide' | 'onEditPost'
  > {
  postId: string;
  ownerId: string;
  canShare: boolean;
}

/**
 * Returns a function that opens the menu of a post. Hundreds of rows have a menu and few are opened, so its entries are
 * computed from the store when it opens.
 */
export function usePostMenu({
  postId,
  ownerId,
  feed,
  canShare,
  canModeratePost = false,
  pinAction,
  namespace = feed,
  onHide,
  onEditPost,
}: PostMenuProps): () => void {
  const { SAVE_FAVORITE_ENABLED, SHARING_PREFER_POST_ICON } = useConfig();
  const store = useAppStore();
  const navigation = useNavigation();
  const notificationBar = useNotificationBar();
  const update = useOptimisticUpdate();
  const saveSettings = useSaveSettings();
  const toggleFollow = useToggleFollow(ownerId);
  const sharePost = useSharePost();

  /** Lets the menu close before the alert opens. A link may have opened another screen by then. */
  async function confirmAfterMenu(texts: Parameters<typeof confirm>[0]): Promise<boolean> {
    await delay(MENU_CLOSES_MS);
    return navigation.isFocused() && confirm(texts);
  }

  async function setMuted(isMuted: boolean) {
    const setting = { domain: ChannelDomains.post, entityId: postId, subscribed: !isMuted };
    const channel = channels.post(postId);
    const others = store.getState().settings.channels;
    const isSaved = await saveSettings({ channels: { ...others, [channel]: setting } });
    if (isSaved) notificationBar.success(I18n.t('client.newsFeedTab.actionSheet.followSuccess'));
  }

  async function setPinned(
    post: Post,
    keys: readonly string[],
    messageKey: 'pinSuccessMessage' | 'unpinSuccessMessage',
  ) {
    const isDone = await update(pinUpdate(namespace, post), keys, I18n.t('client.errors.general'));
    if (isDone) notificationBar.success(I18n.t(`client.newsFeedTab.actionSheet.pinAlert.${messageKey}`));
  }

  async function saveFavorite() {
    try {
      await createAction(ActionTypes.SAVE_FAVORITE, { postId });
      notificationBar.success(I18n.t('client.newsFeedTab.actionSheet.favorites.success'));
    } catch (error) {
      logger.error(error);
      notificationBar.error(error, I18n.t('client.newsFeedTab.actionSheet.favorites.error'));
    }
  }

  /** Only one post can be pinned at a time, so replacing one needs a confirmation. */
  async function startPinning(post: Post) {
    const state = store.getState();
    const isOnePinned = getPinnedIds(state, namespace).some((id) =>
      isViewable(state.myProfile._id, getPost(state, id)),
    );
    if (isOnePinned && !(await confirmAfterMenu(I18n.t('client.newsFeedTab.actionSheet.pinAlert')))) return;
    await setPinned(post, [postId], 'pinSuccessMessage');
  }

  async function deletePost(post: Post) {
    const texts = I18n.t('client.newsFeedTab.actionSheet.deletePostAlert');
    if (!(await confirmAfterMenu({ ...texts, isDestructive: true }))) return;
    Analytics.logEvent(Prefixes.POST).delete().sendWithParameters({ postId, userId: ownerId });
    await update({ ...deletionOf('posts', postId), send: () => requestDelete(post, ownerId) }, true);
  }

  async function removeAsAdmin(post: Post) {
    const texts = I18n.t('client.newsFeedTab.actionSheet.adminRemoveAlert');
    if (!(await confirmAfterMenu({ ...texts, isDestructive: true }))) return;
    Analytics.logEvent(Prefixes.ADMIN).post_delete().sendWithParameters({ postId, userId: ownerId });
    store.dispatch(actionCreators.adminDeletePost(post));
  }

  return () => {
    const state = store.getState();
    const post = getPost(state, postId);
    if (!post.data) return;

    const channel = state.settings.channels[channels.post(postId)];
    const actions = getMenuActions({
      feed,
      pinAction: isPinPending(state, post) ? null : pinAction,
      isMine: ownerId === state.myProfile._id,
      isAdmin: state.myProfile.isAdmin,
      isFollowing: getIsFollowing(state, { profileId: ownerId }),
      isMuted: channel !== undefined && !channel.subscribed,
      canShare: canShare && !SHARING_PREFER_POST_ICON,
      canSaveFavorite: SAVE_FAVORITE_ENABLED,
      canModerate: canModeratePost,
    });
    const handlers: Readonly<Record<MenuAction, () => unknown>> = {
      share: () => sharePost(post, 'context'),
      hide: () => onHide?.(),
      unfollow: toggleFollow,
      report: () =>
        navigation.navigate(SignedInRoutes.Report, {
          entityType: DomainObjects.Post,
          reportedId: postId,
          profileId: ownerId,
          username: post.authorName,
        }),
      pin: () => startPinning(post),
      unpin: () =>
        setPinned(
          post,
          getPinnedIds(store.getState(), namespace).filter((id) => id !== postId),
          'unpinSuccessMessage',
        ),
      edit: () => onEditPost?.(postId, post),
      unmute: () => setMuted(false),
      mute: () => setMuted(true),
      saveFavorite,
      delete: () => deletePost(post),
      adminRemove: () => removeAsAdmin(post),
    };
    void openDynamicActionSheet({
      options: actions.map((action) => ({
        display: menuEntries[action].text(post),
        isDestructive: menuEntries[action].isDestructive,
        handler: handlers[action],
      })),
    });
  };
}
