/**
 * Finds the links in a text. Use it with `matchAll`, `replace` and `split`: `test` and `exec` would depend on its
 * `lastIndex`. The last part of a host has 2 to 4 letters, so plain host names and IP addresses are not links.
 */
export const linkRegx = /https?:\/\/(?:www\.)?[-\w@:%.+~#=]{2,256}\.[a-z]{2,4}\b[-\w@:%+.~#?&/=]*/gi;

/**
 * A hashtag contains a letter and is separate from the text before it: "#1", "a#b" and "&#39;" are none. Neither is a
 * word before another "#" or "://".
 */
const hashtagRegx =
  /(?<![\p{L}\p{M}\p{N}_&#/])#(?=[\p{N}_]*\p{L})([\p{L}\p{M}\p{N}_]+)(?![\p{L}\p{M}\p{N}_#]|:\/\/)/gu;

interface FoundHashtag {
  /** Without its sign. */
  readonly hashtag: string;
  /** From the sign to the end, exclusive. */
  readonly indices: readonly [start: number, end: number];
}

/** The hashtags of a text; what looks like one inside a link is part of the link. */
export function findHashtags(text: string): FoundHashtag[] {
  if (!text.includes('#')) return [];
  const links = text.includes('://') ? [...text.matchAll(linkRegx)] : [];
  return [...text.matchAll(hashtagRegx)]
    .filter(({ index }) => !links.some((link) => link.index < index && index < link.index + link[0].length))
    .map(({ 0: found, 1: hashtag = '', index }) => ({ hashtag, indices: [index, index + found.length] }));
}
