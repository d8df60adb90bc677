import type { Files } from './files';
import type { State } from './state';
import type { Tables } from './tables';
import type { Tokens } from './tokens';

/** The Realtime Database: one tree of JSON, read live by the application. Paths are written "/clubs/directory/x". */
export interface Database {
  get(path: string): unknown;
  /** `null` removes the value. Listeners are notified at once. */
  set(path: string, value: unknown): void;
  /** Sets several children of `path`; their keys may be paths themselves. */
  update(path: string, values: Readonly<Record<string, unknown>>): void;
}

/** Cloud Firestore: records under paths of an even number of segments, such as "channels/uid/messages/id". */
export interface Documents {
  get(path: string): Readonly<Record<string, unknown>> | undefined;
  /** Every document directly in the collection, with its id. */
  list(collection: string): readonly (readonly [id: string, record: Readonly<Record<string, unknown>>])[];
  set(path: string, record: Readonly<Record<string, unknown>>): void;
  delete(path: string): void;
}

/** The texts of a push message: in English, and as keys for phones that have translations of their own. */
export interface PushTexts {
  readonly title: string;
  readonly body: string;
  readonly titleLocKey?: string;
  readonly titleLocArgs?: readonly string[];
  readonly bodyLocKey?: string;
  readonly bodyLocArgs?: readonly string[];
}

export interface PushMessage {
  readonly notification?: PushTexts;
  readonly data?: Readonly<Record<string, string>>;
}

/** Sends push messages to the phone on which the rider last signed in. */
export interface Pushes {
  send(rider: string, message: PushMessage): void;
}

/** What handlers have access to. */
export interface Services {
  readonly state: State;
  readonly tables: Tables;
  readonly database: Database;
  readonly documents: Documents;
  readonly files: Files;
  readonly tokens: Tokens;
  readonly pushes: Pushes;
  /** Milliseconds since 1970. */
  now(): number;
  /** The base URL of these services, for URLs in responses. */
  readonly origin: string;
}
