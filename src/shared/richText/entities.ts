import { findHashtags, linkRegx } from '@/model/hashtags';
import { mentionsRegx } from '@/model/mentions';

export { linkRegx };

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

const { MENTION, HASHTAG, HYPERLINK, PLAIN } = EntityType;

/** Takes a text apart, from its first character to its last. Only the kinds in `enabled` are told from plain text. */
export const parse = (text: string | null | undefined, enabled?: readonly EntityType[]): RichTextEntity[] =>
  withPlainTextEntities(text, extractEntities(text, enabled));

/** Mentions, hashtags and links in the order of the text. Those that lie over each other are all there. */
export function extractEntities(
  text: string | null | undefined,
  enabled: readonly EntityType[] = [MENTION, HASHTAG, HYPERLINK],
): RichTextEntity[] {
  if (!text) return [];
  // Most texts have none of them: a look at two signs spares these the search.
  const hasAddress = text.includes('://');
  return [
    ...(hasAddress && enabled.includes(MENTION) ? extractMentionsWithIndices(text) : []),
    ...(enabled.includes(HASHTAG) ? extractHashtagsWithIndices(text) : []),
    ...(hasAddress && enabled.includes(HYPERLINK) ? extractLinksWithIndices(text) : []),
  ].sort((one, other) => one.indices[0] - other.indices[0]);
}

export const extractMentionsWithIndices = (text: string) =>
  extractEntityWithIndices(text, mentionsRegx, MENTION);

export const extractLinksWithIndices = (text: string) => extractEntityWithIndices(text, linkRegx, HYPERLINK);

export const extractHashtagsWithIndices = (text: string): RichTextEntity[] =>
  findHashtags(text).map(({ hashtag, indices }) => ({ type: HASHTAG, entity: hashtag, indices }));

export const extractEntityWithIndices = (text: string, pattern: RegExp, type: EntityType): RichTextEntity[] =>
  [...text.matchAll(pattern)].map(({ 0: entity, index }) => ({
    type,
    entity,
    indices: [index, index + entity.length],
  }));

/** Adds the plain stretches before, between and after the entities. */
export function withPlainTextEntities(
  text: string | null | undefined,
  entities: readonly RichTextEntity[],
): RichTextEntity[] {
  const whole = text ?? '';
  const plain = (start: number, end: number): RichTextEntity[] =>
    start < end ? [{ type: PLAIN, entity: whole.slice(start, end), indices: [start, end] }] : [];
  const last = entities.at(-1);
  if (!last) return [{ type: PLAIN, entity: whole, indices: [0, whole.length] }];
  return [
    ...entities.flatMap((entity, index) => [
      ...plain(entities[index - 1]?.indices[1] ?? 0, entity.indices[0]),
      entity,
    ]),
    ...plain(last.indices[1], whole.length),
  ];
}
