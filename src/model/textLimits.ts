/** How many characters riders may write. Texts without an end would hold up whoever reads them. */
export const textLimits = {
  /** In a field of one line: a title, a name, a caption. */
  line: 300,
  /** Posts, comments, messages and descriptions. */
  text: 10_000,
  /** The texts about it say "under 1000". */
  bio: 999,
} as const;
