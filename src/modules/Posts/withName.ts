/** Says whose post a button belongs to, for who can't see what it stands beside. */
export const withName = (label: string, authorName: string | undefined): string =>
  authorName ? `${label}: ${authorName}` : label;
