/*
 * Checks which actions a post's menu offers under given conditions, and in which order. Each row
 * names only the conditions that differ from a plain stranger's post, and lists the expected
 * actions as one string separated by spaces.
 */
import { getMenuActions, type MenuConditions } from './menuEntries';

const stranger: MenuConditions = {
  feed: 'global',
  isMine: false,
  isAdmin: false,
  isFollowing: false,
  isMuted: false,
  canShare: false,
  canSaveFavorite: false,
  canModerate: false,
};
/**
 * Following is on here to prove that ownership outranks it: the author is never offered to
 * unfollow themselves.
 */
const own = { isMine: true, isFollowing: true };

test.each<[string, Partial<MenuConditions>, string]>([
  ["a stranger's post", {}, 'report mute'],
  ['my own post', own, 'edit mute delete'],
  ['a post of a rider whom I follow', { isFollowing: true }, 'unfollow report mute'],
  ['the same in the following feed', { isFollowing: true, feed: 'following' }, 'hide unfollow report mute'],
  ['my own post in the following feed', { ...own, feed: 'following' }, 'edit mute delete'],
  ['a muted post', { isMuted: true }, 'report unmute'],
  ["a post, for the club's moderator", { canModerate: true, pinAction: 'pin' }, 'report pin mute delete'],
  ['a pinned post of their own', { ...own, canModerate: true, pinAction: 'unpin' }, 'unpin edit mute delete'],
  ['a post, for an administrator', { isAdmin: true }, 'report mute adminRemove'],
  ["an administrator's own post", { ...own, isAdmin: true }, 'edit mute delete'],
  [
    'a post, where everything is switched on',
    {
      feed: 'following',
      isAdmin: true,
      isFollowing: true,
      canShare: true,
      canSaveFavorite: true,
      canModerate: true,
      pinAction: 'pin',
    },
    'share hide unfollow report pin mute saveFavorite delete adminRemove',
  ],
  ['my own post there', { ...own, canShare: true, canSaveFavorite: true }, 'share edit mute delete'],
])('the menu of %s', (_, conditions, expected) => {
  // The row's conditions are spread last so that they override the defaults. Comparing joined
  // strings makes a changed order fail as well as a missing or extra action.
  expect(getMenuActions({ ...stranger, ...conditions }).join(' ')).toBe(expected);
});
