import { DomainObjects } from './entities';

/**
 * A mention inside a text is a link in brackets, `<@brumo://user?id=5f2a&username=Road%20King>`. Text with such
 * tokens is called rich text. A name is percent-encoded, so the first ">" closes the token.
 */
export type MentionKind = 'user' | 'club' | 'event';

/** An entry of the list of mentions that a post or a comment carries beside its rich text. */
export interface MentionRef {
  /** The token without its "<" and ">". */
  readonly rich: string;
  /** What the reader sees: "@" and the name. */
  readonly slug: string;
  /** Where the slug starts in the plain text. */
  readonly charPosition: number;
  /** Where it ends, exclusive. */
  readonly endCharPosition: number;
  /** Its place among the mentions of the text, from 0. */
  readonly position: number;
}

/** What can be mentioned, as far as the token needs it; the kind says which fields count. */
export interface Mentionable {
  readonly _id?: string;
  readonly id?: string;
  readonly username?: string;
  readonly name?: string;
  readonly title?: string;
}

interface KindRule {
  readonly idField: '_id' | 'id';
  /** The field of the entity and, under the same name, the parameter of the link. */
  readonly nameField: 'username' | 'name' | 'title';
  readonly entityType: DomainObjects;
}

const kinds: Readonly<Record<MentionKind, KindRule>> = {
  user: { idField: '_id', nameField: 'username', entityType: DomainObjects.Profile },
  club: { idField: '_id', nameField: 'name', entityType: DomainObjects.Club },
  event: { idField: 'id', nameField: 'title', entityType: DomainObjects.Event },
};

/**
 * Finds every token in a text. Use it with `matchAll`, `replace` and `split`: `test` and `exec` would depend on its
 * `lastIndex`. A token never spans another "<", because the search would take quadratic time.
 */
export const mentionsRegx = /<@brumo:\/\/[A-z][^<>\n\r\u2028\u2029]*>/g;

/** The token that mentions `entity`; `null` for a kind that cannot be mentioned. */
export function formatLink(kind: string, entity: Mentionable): string | null {
  if (!isKind(kind)) return null;
  const { idField, nameField } = kinds[kind];
  const parameters = [
    ['id', entity[idField]],
    [nameField, entity[nameField]],
  ] as const;
  const query = parameters.flatMap(([name, value]) =>
    value ? [`${name}=${encodeURIComponent(value)}`] : [],
  );
  return `<@brumo://${kind}?${query.join('&')}>`;
}

export function parsePath(token: string): MentionKind | null {
  const kind = /<@brumo:\/\/(\w+)\?/.exec(token)?.[1] ?? '';
  return isKind(kind) ? kind : null;
}

/** Throws when the id is not valid percent-encoding. */
export function parseId(token: string): string | null {
  return decoded(/id=(.+?)[&>]/.exec(token));
}

/** Throws when the name is not valid percent-encoding. */
export function parseDisplayName(token: string): string | null {
  return decoded(/(?:title|username|name)=(.+?)[&>]/.exec(token));
}

export function toEntityType(token: string): DomainObjects | undefined {
  const kind = parsePath(token);
  return kind ? kinds[kind].entityType : undefined;
}

/** The parts of a token; `undefined` when its encoding is broken. */
export function richTextFormatToData(token: string): { id?: string | null; displayName?: string | null } {
  try {
    return { id: parseId(token), displayName: parseDisplayName(token) };
  } catch {
    return {};
  }
}

/** The plain text that a reader sees: each token becomes "@" and its name. */
export function reverseRichText<T extends string | null | undefined>(text: T): T;
export function reverseRichText(text: string | null | undefined): string | null | undefined {
  return text?.replace(mentionsRegx, (token) => `@${richTextFormatToData(token).displayName ?? ''}`);
}

function isKind(kind: string): kind is MentionKind {
  return Object.hasOwn(kinds, kind);
}

function decoded(match: RegExpExecArray | null): string | null {
  return match?.[1] === undefined ? null : decodeURIComponent(match[1]);
}
