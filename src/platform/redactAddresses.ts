/**
 * The path of a URL, for logs and reports. Only its fixed words remain, as in "/api/v2/posts/:id": everything else may
 * be what a rider typed or opened, who they are, or where they were.
 */
export const pathOf = (address: string): string =>
  address
    .replace(/^[a-z][\w+.-]*:\/\/[^/?#]*/i, '')
    .replace(/[?#].*/s, '')
    .replace(/[^/]+/g, (segment) => (FIXED_WORD.test(segment) ? segment : ':id'));

/** A text in which each URL and each path is reduced like that. */
export const redactAddresses = (text: string): string => text.replace(ADDRESS, pathOf);

const ADDRESS = /([a-z][\w+.-]*:\/)?\/[^\s"<>]+/gi;

/** "v2", "posts", "getSignedURL". Ids contain digits, or capitals in a row. */
const FIXED_WORD = /^(v\d|[A-Z]?[a-z]+([A-Z][a-z]+)*[A-Z]*)$/;
