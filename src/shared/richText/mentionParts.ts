import { diffChars } from 'diff';
import {
  formatLink,
  type Mentionable,
  type MentionKind,
  type MentionRef,
  parseDisplayName,
} from '@/model/mentions';
import { EntityType, parse } from './entities';

/** A stretch of a text that is being written. The parts of a text lie side by side and cover the whole of it. */
export interface MentionPart {
  /** As it is in the rich text: a mention's token. */
  readonly entity: string;
  /** As the writer sees it: "@" and the mention's name. */
  readonly plainText: string;
  readonly type: EntityType;
  /** In what the writer sees. */
  readonly position: Span;
  /** By how much the entity is longer than what is seen. */
  readonly diff?: number;
}

interface Span {
  readonly start: number;
  /** Exclusive. */
  readonly end: number;
}

/** What is selected. Where nothing is, both ends are at the cursor. */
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

/** Where the part is that holds the cursor; -1 for nowhere. A cursor between two is in the first if its end counts. */
export const getPartIndexByCursor = (
  parts: readonly MentionPart[],
  cursor: number,
  isEndIncluded = false,
): number => parts.findIndex(({ position: { end } }) => (isEndIncluded ? end >= cursor : end > cursor));

/** A stretch of what the writer sees. Hashtags and mentions that are only partly in it become plain text. */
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

/** The rich text after the writer has changed what is seen. What the change does not touch keeps its token. */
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

/** Comparing two long texts that have little in common would hold up the writer. */
const MOST_COMPARED = 400;

/** Nearly always there is one change, by a key or by pasting, and what is the same on both sides of it tells where. */
function changesBetween(parts: readonly MentionPart[], before: string, after: string): readonly Change[] {
  let { start, rest } = sameAround(before, after);
  const removed = before.length - start - rest;
  const added = after.length - start - rest;
  if (!removed || !added) {
    // Where equal letters stand in a row, any of them may have come or gone: rather one beside a mention than one in it.
    const longer = removed ? before : after;
    let place = start;
    while (cutsMention(parts, place, removed) && longer[place - 1] === longer[place - 1 + removed + added])
      place--;
    if (!cutsMention(parts, place, removed)) {
      rest += start - place;
      start = place;
    }
  }

  const gone = before.slice(start, before.length - rest);
  const come = after.slice(start, after.length - rest);
  const changes: readonly Change[] =
    gone && come && gone.length + come.length <= MOST_COMPARED
      ? diffChars(gone, come)
      : [
          { value: gone, removed: true },
          { value: come, added: true },
        ];
  return [
    { value: before.slice(0, start) },
    ...changes,
    { value: before.slice(before.length - rest) },
  ].filter(({ value }) => value);
}

/** How many letters at the start and at the end of a text a change has left as they were. */
export function sameAround(before: string, after: string): { start: number; rest: number } {
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && before[start] === after[start]) start++;
  let rest = 0;
  while (rest < shorter - start && before.at(-1 - rest) === after.at(-1 - rest)) rest++;
  return { start, rest };
}

/** Whether a mention loses some of its letters, or gets one between them. */
const cutsMention = (parts: readonly MentionPart[], start: number, removed: number): boolean =>
  parts.some(
    ({ type, position }) => type === MENTION && position.start < start + removed && start < position.end,
  );

/** What the writer has typed after an "@", if the cursor is there: up to two words, or nothing yet. */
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

/** The rich text with a mention in place of what was typed after the "@" before the cursor. */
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
    generateMentionPart(formatLink(kind, item) ?? '', shownNameOf(item)),
    generatePlainTextPart(`${isAtEnd ? ' ' : ''}${after}`),
    ...parts.slice(index + 1),
  ]);
}

export const shownNameOf = ({ username, name = '' }: Mentionable): string => `@${username || name}`;

/** The list that a post or a comment carries beside its text. */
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
