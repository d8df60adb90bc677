/** The length limits of what riders write. Endless texts would slow down everyone who reads them. */
export const textLimits = {
  /** In a field of one line: a title, a name, a caption. */
  line: 300,
  /** Posts, comments, messages and descriptions. */
  text: 10_000,
  /** The texts about it say "under 1000". */
  bio: 999,
} as const;
