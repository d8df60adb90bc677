import type { MentionRef } from '../mentions';

/** A text that a rider has written. */
export interface WrittenText {
  /** A mention reads as "@" and the name. */
  readonly text: string;
  /** With mention tokens; set only together with `mentions`. */
  readonly richText: string | null;
  readonly mentions: readonly MentionRef[] | null;
}
