import { PostType } from '@/model/entities';

export function truncate(text: string, max: number): string {
  return text.length > max ? `${text.slice(0, max)}...` : text;
}

/** Keeps names that riders chose from pushing the buttons out of a header. */
export const truncateHeader = (text: string): string => truncate(text, 17);

export const capitalize = (text: string): string =>
  text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** "1 RSVP", "2 RSVPs". */
export const quantify = (word: string, count: number, suffix = 's'): string =>
  `${count} ${word}${count > 1 ? suffix : ''}`;

/** Says of a button whose it is, for who can't see what it stands beside. */
export const withName = (label: string, username: string | undefined): string =>
  username ? `${label}: ${username}` : label;

/** "Post", "Ride", "Club post" and the like: English in every language. */
export function getPostTypeName(type = PostType.Post, capitalised = true): string {
  const name = type === PostType.Activity ? 'ride' : type.replaceAll('-', ' ').replace(/s$/, '');
  return capitalised ? name.charAt(0).toUpperCase() + name.slice(1) : name;
}
