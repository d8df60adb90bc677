import { PostType } from '@/model/entities';

export function truncate(text: string, max: number): string {
  if (text.length <= max) return text;
  const halfEmoji = /[\uD800-\uDBFF]$/;
  return `${text.slice(0, max).replace(halfEmoji, '')}...`;
}

/** Shortens names in headers, so that they don't push the buttons out. */
export const truncateHeader = (text: string): string => truncate(text, 17);

/** "1 RSVP", "2 RSVPs". */
export const quantify = (word: string, count: number, suffix = 's'): string =>
  `${count} ${word}${count > 1 ? suffix : ''}`;

/** Adds the rider's name to a button's label, for screen readers. */
export const withName = (label: string, username: string | undefined): string =>
  username ? `${label}: ${username}` : label;

/** "Post", "Ride", "Club post" and the like: English in every language. */
export function getPostTypeName(type = PostType.Post, capitalised = true): string {
  const name = type === PostType.Activity ? 'ride' : type.replaceAll('-', ' ').replace(/s$/, '');
  return capitalised ? name.charAt(0).toUpperCase() + name.slice(1) : name;
}
