import type { Rules } from './accessRules';
import type { DocumentStore } from './documentStore';

/** What pages reach the documents through. */
export interface DocumentAccess {
  readonly store: DocumentStore;
  readonly rules: Rules;
  /** What the SDK puts before a path to name a document in full. */
  readonly root: string;
  /** The time in microseconds, later at each call: by it a page tells old news from new. */
  time(): string;
}

/** A failure as Firestore names it, with its number. */
export class DocumentFailure extends Error {
  constructor(
    readonly code: number,
    readonly status: string,
    message: string,
  ) {
    super(message);
  }
}

export const denied = () =>
  new DocumentFailure(7, 'PERMISSION_DENIED', 'Missing or insufficient permissions.');

export const unsupported = () =>
  new DocumentFailure(12, 'UNIMPLEMENTED', 'The local services cannot do this.');

/** The path of a document or collection that a page names in full. */
export function pathOf({ root }: DocumentAccess, name: string): string {
  if (!name.startsWith(root)) throw unsupported();
  return name.slice(root.length);
}

/** A text in the form in which the SDK keeps marks of the server and sends them back. */
export const markOf = (text: string) => Buffer.from(text).toString('base64');
