import { findHashtags, linkRegx } from '@/model/hashtags';
import { mentionsRegx } from '@/model/mentions';

export { linkRegx };

export enum EntityType {
  MENTION = 'mention',
  HASHTAG = 'hashtag',
  HYPERLINK = 'hyperlink',
  PLAIN = 'plain',
}

/** A mention, a hashtag, a link or plain text. */
export interface RichTextEntity {
  readonly type: EntityType;
  /** The mention's token, the hashtag without "#", or the text itself. */
  readonly entity: string;
  /** The start and the end, exclusive, in the parsed text. */
  readonly indices: readonly [start: number, end: number];
}

const { MENTION, HASHTAG, HYPERLINK, PLAIN } = EntityType;

/** Splits a text into entities and plain text. Kinds that are not in `enabled` count as plain text. */
export const parse = (text: string | null | undefined, enabled?: readonly EntityType[]): RichTextEntity[] =>
  withPlainTextEntities(text, extractEntities(text, enabled));

/** Finds mentions, hashtags and links, in the order of the text. They may overlap. */
export function extractEntities(
  text: string | null | undefined,
  enabled: readonly EntityType[] = [MENTION, HASHTAG, HYPERLINK],
): RichTextEntity[] {
  if (!text) return [];
  // Most texts have no entities, so a quick check for two signs avoids the search.
  const hasUrl = text.includes('://');
  return [
    ...(hasUrl && enabled.includes(MENTION) ? extractMentionsWithIndices(text) : []),
    ...(enabled.includes(HASHTAG) ? extractHashtagsWithIndices(text) : []),
    ...(hasUrl && enabled.includes(HYPERLINK) ? extractLinksWithIndices(text) : []),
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

/** Adds the plain text before, between and after the entities. */
export function withPlainTextEntities(
  text: string | null | undefined,
  entities: readonly RichTextEntity[],
): RichTextEntity[] {
  const fullText = text ?? '';
  const plain = (start: number, end: number): RichTextEntity[] =>
    start < end ? [{ type: PLAIN, entity: fullText.slice(start, end), indices: [start, end] }] : [];
  const last = entities.at(-1);
  if (!last) return [{ type: PLAIN, entity: fullText, indices: [0, fullText.length] }];
  return [
    ...entities.flatMap((entity, index) => [
      ...plain(entities[index - 1]?.indices[1] ?? 0, entity.indices[0]),
      entity,
    ]),
    ...plain(last.indices[1], fullText.length),
  ];
}
