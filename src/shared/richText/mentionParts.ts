import { diffChars } from 'diff';
import {
  formatLink,
  type Mentionable,
  type MentionKind,
  type MentionRef,
  parseDisplayName,
} from '@/model/mentions';
import { EntityType, parse } from './entities';

/**
 * A part of a text that is being edited: a mention, a hashtag or plain text. The parts are adjacent and cover the whole
 * text.
 */
export interface MentionPart {
  /** The part in the rich text, for instance a mention's token. */
  readonly entity: string;
  /** The part as it is displayed, for instance "@" and the mention's name. */
  readonly plainText: string;
  readonly type: EntityType;
  /** The position in the displayed text. */
  readonly position: Span;
  /** The difference in length between `entity` and `plainText`. */
  readonly diff?: number;
}

interface Span {
  readonly start: number;
  /** Exclusive. */
  readonly end: number;
}

/** The selection. Both ends are at the cursor if nothing is selected. */
export type Selection = Span;

export interface ParsedValue {
  readonly plainText: string;
  readonly parts: readonly MentionPart[];
}

const { MENTION, HASHTAG, PLAIN } = EntityType;

export function parseValue(richText: string): ParsedValue {
  let plainText = '';
  const parts = parse(richText, [HASHTAG, MENTION]).map(({ type, entity: found }): MentionPart => {
    const entity = type === HASHTAG ? `#${found}` : found;
    const shown = type === MENTION ? `@${displayNameOf(entity)}` : entity;
    const start = plainText.length;
    plainText += shown;
    const position = { start, end: plainText.length };
    return { entity, plainText: shown, type, position, diff: entity.length - shown.length };
  });
  return { plainText, parts };
}

function displayNameOf(token: string): string {
  try {
    return parseDisplayName(token) ?? '';
  } catch {
    return '';
  }
}

export const getValueFromParts = (parts: readonly MentionPart[]): string =>
  parts.map(({ entity }) => entity).join('');

export const generatePlainTextPart = (text: string, start = 0): MentionPart => ({
  entity: text,
  plainText: text,
  type: PLAIN,
  position: { start, end: start + text.length },
});

export const generateMentionPart = (token: string, shown: string): MentionPart => ({
  entity: token,
  plainText: shown,
  type: MENTION,
  position: { start: 0, end: shown.length },
});

/**
 * The index of the part that contains the cursor, or -1. Between two parts, it is the first one if `isEndIncluded`,
 * otherwise the second.
 */
export const getPartIndexByCursor = (
  parts: readonly MentionPart[],
  cursor: number,
  isEndIncluded = false,
): number => parts.findIndex(({ position: { end } }) => (isEndIncluded ? end >= cursor : end > cursor));

/**
 * The parts in a range of the displayed text. Hashtags and mentions that are only partly in the range become plain
 * text.
 */
export function getPartsInterval(
  parts: readonly MentionPart[],
  start: number,
  length: number,
): readonly MentionPart[] {
  const end = start + length;
  const first = getPartIndexByCursor(parts, start);
  const last = getPartIndexByCursor(parts, end, true);
  if (first < 0 || last < 0) return [];
  return parts.slice(first, last + 1).map((part) => {
    const { position, plainText } = part;
    if (position.start >= start && position.end <= end) return part;
    const from = Math.max(start, position.start);
    return generatePlainTextPart(plainText.slice(from - position.start, end - position.start), from);
  });
}

/** The rich text after an edit of the displayed text. Mentions that the edit does not touch keep their tokens. */
export function generateValueFromPartsAndChangedText(
  parts: readonly MentionPart[],
  before: string,
  after: string,
): string {
  let offset = 0;
  const changed = changesBetween(parts, before, after).flatMap(({ value, added, removed }) => {
    if (added) return generatePlainTextPart(value);
    const start = offset;
    offset += value.length;
    return removed ? [] : getPartsInterval(parts, start, value.length);
  });
  return getValueFromParts(changed);
}

interface Change {
  readonly value: string;
  readonly added?: boolean;
  readonly removed?: boolean;
}

/** In characters. Looking for more differences would block typing. */
const MAX_EDIT_LENGTH = 400;

/**
 * Usually there is one edit, by a key or by pasting, and it lies between the common start and the common end of both
 * texts.
 */
function changesBetween(parts: readonly MentionPart[], before: string, after: string): readonly Change[] {
  const common = measureCommonEnds(before, after);
  const removed = before.length - common.start - common.endLength;
  const added = after.length - common.start - common.endLength;
  const start = removed && added ? common.start : avoidMention(parts, before, after, common.start);

  const removedText = before.slice(start, start + removed);
  const addedText = after.slice(start, start + added);
  // The phone may correct several words at once, with mentions between them.
  const changes: readonly Change[] = diffChars(removedText, addedText, {
    maxEditLength: MAX_EDIT_LENGTH,
  }) ?? [
    { value: removedText, removed: true },
    { value: addedText, added: true },
  ];
  return [{ value: before.slice(0, start) }, ...changes, { value: before.slice(start + removed) }].filter(
    ({ value }) => value,
  );
}

/**
 * The position of an edit that only removes or only adds letters. In a run of equal letters it is ambiguous: one beside
 * a mention is preferred to one inside it.
 */
function avoidMention(parts: readonly MentionPart[], before: string, after: string, start: number): number {
  const longer = before.length > after.length ? before : after;
  const length = Math.abs(before.length - after.length);
  const removed = longer === before ? length : 0;
  let position = start;
  while (cutsMention(parts, position, removed) && longer[position - 1] === longer[position - 1 + length])
    position--;
  return cutsMention(parts, position, removed) ? start : position;
}

/** Where two texts begin to differ, and the length of their common end. */
export function measureCommonEnds(before: string, after: string): { start: number; endLength: number } {
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && before[start] === after[start]) start++;
  let endLength = 0;
  while (endLength < shorter - start && before.at(-1 - endLength) === after.at(-1 - endLength)) endLength++;
  return { start, endLength };
}

/** Whether an edit removes letters of a mention or inserts some into it. */
const cutsMention = (parts: readonly MentionPart[], start: number, removed: number): boolean =>
  parts.some(
    ({ type, position }) => type === MENTION && position.start < start + removed && start < position.end,
  );

/** The text between an "@" and the cursor, of up to two words. Undefined if no mention is being typed. */
export function getMentionPartSuggestionKeywords(
  parts: readonly MentionPart[],
  plainText: string,
  { start, end: cursor }: Selection,
): string | undefined {
  const part = parts.find(({ position }) => position.start < cursor && position.end >= cursor);
  if (start !== cursor || !part) return undefined;
  const at = plainText.lastIndexOf('@', cursor - 1);
  // An "@" after a letter belongs to an e-mail address.
  if (at < part.position.start || (at > 0 && !/\s/.test(plainText.charAt(at - 1)))) return undefined;
  const keyword = plainText.slice(at + 1, cursor);
  return keyword.includes('\n') || keyword.split(' ').length > 2 ? undefined : keyword;
}

/** Replaces the "@" before the cursor, and the text after it, with a mention. Returns the rich text. */
export function generateValueWithAddedSuggestion(
  parts: readonly MentionPart[],
  plainText: string,
  { end: cursor }: Selection,
  kind: MentionKind,
  item: Mentionable,
): string | undefined {
  const index = parts.findIndex(({ position }) => position.start <= cursor && position.end >= cursor);
  const part = parts[index];
  if (!part) return undefined;
  const before = part.plainText.slice(0, cursor - part.position.start);
  const after = part.plainText.slice(before.length);
  const at = before.lastIndexOf('@');
  if (at < 0) return undefined;
  const isAtEnd = cursor === plainText.length || after.startsWith('\n');
  return getValueFromParts([
    ...parts.slice(0, index),
    generatePlainTextPart(before.slice(0, at)),
    generateMentionPart(formatLink(kind, item) ?? '', mentionTextOf(item)),
    generatePlainTextPart(`${isAtEnd ? ' ' : ''}${after}`),
    ...parts.slice(index + 1),
  ]);
}

export const mentionTextOf = ({ username, name, title = '' }: Mentionable): string =>
  `@${username || name || title}`;

/** The list of mentions that posts and comments are saved with. */
export const mentionsOf = (parts: readonly MentionPart[]): MentionRef[] =>
  parts
    .filter(({ type }) => type === MENTION)
    .map(({ entity, plainText, position: { start, end } }, position) => ({
      rich: entity.slice(1, -1),
      slug: plainText,
      charPosition: start,
      endCharPosition: end,
      position,
    }));
