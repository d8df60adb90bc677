/*
 * Defines the entries of a post's menu as one table, in which each action has its label and the
 * rule for offering it. A caller describes the post and the rider as a set of conditions, and the
 * filter at the end returns the matching action names. The labels are functions, so they are
 * translated when they are called and not when the module loads.
 */
import { I18n } from '@/localization';
import { NamedFeeds } from '@/model/entities';
import type { Post } from '@/model/records';
import type { PinActions } from './postItemProps';

/** What decides which entries a post's menu has. */
export interface MenuConditions {
  readonly feed: string;
  readonly isMine: boolean;
  readonly isAdmin: boolean;
  readonly isFollowing: boolean;
  readonly isMuted: boolean;
  /** Whether the menu offers sharing. It may be an icon below the post instead. */
  readonly canShare: boolean;
  readonly canSaveFavorite: boolean;
  readonly canModerate: boolean;
  /**
   * When null or absent, neither pin nor unpin is offered.
   */
  readonly pinAction?: `${PinActions}` | null;
}

/**
 * The table is a Record over this union, so a new action doesn't compile until it has an entry
 * there.
 */
export type MenuAction =
  | 'share'
  | 'hide'
  | 'unfollow'
  | 'report'
  | 'pin'
  | 'unpin'
  | 'edit'
  | 'unmute'
  | 'mute'
  | 'saveFavorite'
  | 'delete'
  | 'adminRemove';

interface MenuEntry {
  readonly text: (post: Pick<Post, 'authorName'>) => string;
  readonly isOffered: (conditions: MenuConditions) => boolean;
  readonly isDestructive?: boolean;
}

/** All actions for a post, in the order of the menu. */
export const menuEntries: Readonly<Record<MenuAction, MenuEntry>> = {
  share: {
    text: () => I18n.t('client.newsFeedTab.actionSheet.share'),
    isOffered: ({ canShare }) => canShare,
  },
  hide: {
    text: () => I18n.t('client.newsFeedTab.actionSheet.hide'),
    isOffered: ({ isMine, feed }) => !isMine && feed === NamedFeeds.FOLLOWING,
  },
  unfollow: {
    // The default covers only an undefined name.
    text: ({ authorName = '' }) =>
      I18n.t('client.newsFeedTab.actionSheet.unfollow', { username: authorName }),
    isOffered: ({ isMine, isFollowing }) => !isMine && isFollowing,
  },
  report: {
    text: () => I18n.t('client.newsFeedTab.actionSheet.reportPost'),
    isOffered: ({ isMine }) => !isMine,
  },
  pin: {
    text: () => I18n.t('client.newsFeedTab.actionSheet.pinPostAction.pin'),
    isOffered: ({ pinAction }) => pinAction === 'pin',
  },
  unpin: {
    text: () => I18n.t('client.newsFeedTab.actionSheet.pinPostAction.unpin'),
    isOffered: ({ pinAction }) => pinAction === 'unpin',
  },
  edit: { text: () => I18n.t('client.newsFeedTab.actionSheet.editPost'), isOffered: ({ isMine }) => isMine },
  unmute: {
    text: () => I18n.t('client.newsFeedTab.actionSheet.muting.unmute'),
    // This rule and the one for mute are opposites, so exactly one of the two is offered.
    isOffered: ({ isMuted }) => isMuted,
  },
  mute: {
    text: () => I18n.t('client.newsFeedTab.actionSheet.muting.mute'),
    isOffered: ({ isMuted }) => !isMuted,
  },
  saveFavorite: {
    text: () => I18n.t('client.newsFeedTab.actionSheet.favorites.save'),
    isOffered: ({ isMine, canSaveFavorite }) => !isMine && canSaveFavorite,
  },
  delete: {
    text: () => I18n.t('client.newsFeedTab.actionSheet.deletePost'),
    // For someone else's post, a moderator who is also an administrator gets both this entry and
    // adminRemove.
    isOffered: ({ isMine, canModerate }) => isMine || canModerate,
    isDestructive: true,
  },
  adminRemove: {
    text: () => I18n.t('client.newsFeedTab.actionSheet.adminRemoveIos'),
    isOffered: ({ isMine, isAdmin }) => !isMine && isAdmin,
    isDestructive: true,
  },
};

/**
 * Object.keys returns these names in the order in which they are written, so moving an entry in
 * the table moves it in the menu.
 */
export const getMenuActions = (conditions: MenuConditions): readonly MenuAction[] =>
  (Object.keys(menuEntries) as MenuAction[]).filter((action) => menuEntries[action].isOffered(conditions));
