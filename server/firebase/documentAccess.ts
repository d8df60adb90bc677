import type { Rules } from './accessRules';
import type { DocumentStore } from './documentStore';

/** What the streams need to read and write documents. */
export interface DocumentAccess {
  readonly store: DocumentStore;
  readonly rules: Rules;
  /** The prefix of a document's full name in the SDK's protocol. */
  readonly root: string;
  /** The time in microseconds, strictly increasing: pages use it to tell new updates from old ones. */
  time(): string;
}

/** An error with Firestore's name and code for it. */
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

/** Converts a full name of the SDK's protocol to a path. */
export function pathOf({ root }: DocumentAccess, name: string): string {
  if (!name.startsWith(root)) throw unsupported();
  return name.slice(root.length);
}

/** Encodes a resume token as the SDK expects it. */
export const encodeToken = (text: string) => Buffer.from(text).toString('base64');
