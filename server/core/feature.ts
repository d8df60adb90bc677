import type { IncomingHttpHeaders } from 'node:http';
import type { Readable } from 'node:stream';
import type { ActionTypes } from '../../src/model/commands';
import type { Routes } from './routes';
import type { Services } from './services';
import type { Texts } from './texts';

export interface OpenRequest {
  readonly params: Readonly<Record<string, string>>;
  readonly query: URLSearchParams;
  readonly headers: IncomingHttpHeaders;
  /** The parsed body of a JSON request; whoever reads it looks at it first. */
  readonly body: unknown;
  /** The body of every other request, such as an uploaded file. */
  readonly content: Readable;
  readonly services: Services;
  /** In the language that the request asks for. */
  readonly texts: Texts;
}

export interface RiderRequest extends OpenRequest {
  /** The rider that the access token speaks for: a profile's id. */
  readonly rider: string;
  /** The phone that the token was given to. */
  readonly device: string;
}

export interface Command {
  /** The id that the application gave the command, which also names what the command creates. */
  readonly id: string;
  readonly rider: string;
  readonly device: string;
  /** When the rider did it, in milliseconds. */
  readonly createdAt: number;
  readonly services: Services;
}

/** What a command does. It is synchronous, so that its changes are kept together or not at all. */
export type CommandHandler = (data: Data, command: Command) => unknown;

/** What the application sent along. Nothing about it is certain but that it is a record. */
export type Data = Readonly<Record<string, unknown>>;

/** One feature's side of the services. A further feature is a further file and a line in `features/index.ts`. */
export interface Feature {
  /**
   * Requests that anybody may make, written as in "GET api/v1/ridingstyles". Outside services answer under
   * their host's name: "GET maps.googleapis.com/maps/api/geocode/json".
   */
  readonly open?: Routes<(request: OpenRequest) => unknown>;
  /** Requests of a signed-in rider. */
  readonly requests?: Routes<(request: RiderRequest) => unknown>;
  readonly commands?: Partial<Record<ActionTypes, CommandHandler>>;
  /** Cloud functions that the application calls by name. */
  readonly functions?: Readonly<
    Record<string, (data: Data, caller: { rider: string; services: Services }) => unknown>
  >;
}
