export enum EntityType {
  MENTION = 'mention',
  HASHTAG = 'hashtag',
  HYPERLINK = 'hyperlink',
  PLAIN = 'plain',
}

/** A stretch of a text. */
export interface RichTextEntity {
  readonly type: EntityType;
  /** A mention's whole token, a hashtag without its sign, or the stretch itself. */
  readonly entity: string;
  /** Where it starts and ends, exclusive, in the parsed text. */
  readonly indices: readonly [start: number, end: number];
}
