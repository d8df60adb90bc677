/*
 * Lets a client steer and inspect running services over HTTP. The handlers share the objects given
 * to `controls`: staged faults wait in `Faults` until a matching request uses them up, and
 * `CommandLog` holds the commands that can be read back. Input checks throw a `Refusal` before a
 * handler passes anything on.
 */
import type { ChannelMessageTypes } from '../../src/model/notifications';
import type { Envelope } from '../core/commands';
import { asRecord } from '../core/data';
import { Refusal } from '../core/http';
import type { Routes } from '../core/routes';
import type { PushMessage, Services } from '../core/services';
import { notifyDevices } from '../features/notifyDevices';
import type { Firebase } from '../firebase';
import type { Fault, Faults } from './faults';

/** A received command, without secrets. */
export interface ReceivedCommand extends Envelope {
  readonly rider: string;
}

/**
 * Names of top-level data fields that are removed before a command is logged.
 */
const SECRETS: ReadonlySet<string> = new Set(['password', 'newPassword', 'token']);
const KEPT_COMMANDS = 1_000;

/** The last received commands, for inspection. */
export class CommandLog {
  private commands: ReceivedCommand[] = [];

  add(rider: string, envelope: Envelope): void {
    // This must happen before storing, since `list` returns the entries as they are.
    const fields = Object.entries(envelope.data).filter(([name]) => !SECRETS.has(name));
    // Some commands send a list.
    const data = Array.isArray(envelope.data) ? envelope.data : Object.fromEntries(fields);
    // Keeps the newest 999 entries and appends one, so a full log of 1,000 loses its oldest. The
    // array is replaced rather than changed, so a list returned earlier stays as it was.
    this.commands = [...this.commands.slice(1 - KEPT_COMMANDS), { ...envelope, data, rider }];
  }

  /**
   * Oldest first; null, which an absent query parameter yields, selects every type.
   */
  list(type: string | null): readonly ReceivedCommand[] {
    return type === null ? this.commands : this.commands.filter((command) => command.type === type);
  }
}

interface ControlledServices {
  readonly services: Services;
  readonly faults: Faults;
  readonly commands: CommandLog;
  readonly firebase: Firebase;
}

type Control = (body: Readonly<Record<string, unknown>>, query: URLSearchParams) => unknown;

/** Endpoints for tests and demonstrations. The application never calls them. */
export function controls({ services, faults, commands, firebase }: ControlledServices): Routes<Control> {
  // An id that is missing, empty or not a string gives 400 through `text`, an unknown one 404.
  function knownRider(id: unknown): string {
    if (!services.tables.profiles.has(text(id))) throw new Refusal(404, 'profile_not_found');
    return text(id);
  }
  return {
    'GET local/commands': (_, query) => commands.list(query.get('type')),
    'GET local/events': () => firebase.analytics.events,
    'POST local/faults': (body) => {
      // A fault staged without `times` applies to one request.
      const { request, times = 1 } = body;
      if (typeof request !== 'string' || typeof times !== 'number') throw new Refusal(400, 'request_missing');
      faults.add({ ...(body as unknown as Fault), times });
    },
    'DELETE local/faults': () => faults.clear(),
    'POST local/push': ({ rider, ...message }) =>
      services.pushes.send(knownRider(rider), message as PushMessage),
    'POST local/messages': ({ rider, type, payload }) =>
      notifyDevices(services, knownRider(rider), text(type) as ChannelMessageTypes, asRecord(payload)),
    'POST local/config': ({ key, value = null }) =>
      firebase.remoteConfig.setRemoteValue(text(key), value === null ? null : String(value)),
  };
}

/**
 * Narrows an unknown value to a string; an empty one is refused like a missing one.
 */
function text(value: unknown): string {
  if (typeof value !== 'string' || value === '') throw new Refusal(400, 'text_missing');
  return value;
}
