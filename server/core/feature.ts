import type { IncomingHttpHeaders } from 'node:http';
import type { Readable } from 'node:stream';
import type { ActionTypes } from '../../src/model/commands';
import type { Routes } from './routes';
import type { Services } from './services';
import type { Texts } from './texts';

export interface OpenRequest {
  /** The part of the path that the route names `:name`. */
  param(name: string): string;
  readonly query: URLSearchParams;
  readonly headers: IncomingHttpHeaders;
  /** The parsed body of a JSON request. Handlers have to validate it. */
  readonly body: unknown;
  /** The body of every other request, such as an uploaded file. */
  readonly content: Readable;
  readonly services: Services;
  /** Texts in the language of the request's `Accept-Language` header. */
  readonly texts: Texts;
}

export interface RiderRequest extends OpenRequest {
  /** The rider of the access token: a profile's id. */
  readonly rider: string;
  /** The phone that the token was given to. */
  readonly device: string;
}

export interface Command {
  /** The command's id, chosen by the application. What the command creates gets the same id. */
  readonly id: string;
  readonly rider: string;
  readonly device: string;
  /** When the rider did it, in milliseconds. */
  readonly createdAt: number;
  readonly services: Services;
}

/** Executes a command. It is synchronous, so that its changes can be stored as one transaction. */
export type CommandHandler = (data: Data, command: Command) => unknown;

/** Untrusted input: an object with unknown fields. */
export type Data = Readonly<Record<string, unknown>>;

/** The server side of one feature. To add a feature, add a file and a line in `features/index.ts`. */
export interface Feature {
  /**
   * Requests that need no sign-in, written as in "GET api/v1/ridingstyles". Outside services are found under their
   * host's name: "GET maps.googleapis.com/maps/api/geocode/json".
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
