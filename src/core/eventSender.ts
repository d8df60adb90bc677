import { usageAnalytics } from '@/platform/usageAnalytics';
import { logger } from './logger';

export type EventParameters = Readonly<Record<string, unknown>>;

// The limits of Google Analytics: characters of a name, parameters of an event, characters of a text.
const MAX_NAME = 32;
const MAX_PARAMETERS = 25;
const MAX_TEXT = 99;

interface Repeater {
  /** Sends the event until it was sent `count` times in all. */
  times(count?: number): void;
}

/** One event, ready to be sent. Sending never fails for its caller. */
export class EventSender {
  constructor(
    private readonly prefix: string,
    private readonly action?: string,
  ) {}

  send(): Repeater {
    return this.deliver();
  }

  /** With `applyContext` also the parameters that were set for this prefix; those given here win. */
  sendWithParameters(parameters?: EventParameters, { applyContext = false } = {}): Repeater {
    return this.deliver({ ...(applyContext && getContext(this.prefix)), ...parameters });
  }

  sendWithCustomParameters(parameters: EventParameters): Repeater {
    return this.deliver(parameters);
  }

  private deliver(parameters?: EventParameters): Repeater {
    const name = [this.prefix, this.action].filter(Boolean).join('_');
    logEvent(name, parameters);
    return {
      times(count = 1) {
        for (let sent = 1; sent < count; sent++) logEvent(name, parameters);
      },
    };
  }
}

let context: Readonly<Record<string, EventParameters>> = {};

/** Replaces all parameters that were set before, also those of other prefixes. */
export function setContext(prefix: string, parameters: EventParameters): void {
  context = { [prefix]: parameters };
}

export const getContext = (prefix: string): EventParameters => context[prefix] ?? {};

function logEvent(uncleanName: string, parameters?: EventParameters): void {
  try {
    const name = uncleanName.replace(/[- ]/g, '_').replace(/\W/g, '');
    if (name.length > MAX_NAME) {
      logger.log(`Analytics Error: event name is longer than logEvent character limit: ${MAX_NAME}, ${name}`);
      return;
    }
    usageAnalytics.logEvent(name, parameters && withinLimits(name, parameters));
  } catch (error) {
    logger.error(error);
  }
}

function withinLimits(name: string, parameters: EventParameters): EventParameters {
  const entries = Object.entries(parameters);
  if (entries.length > MAX_PARAMETERS) {
    logger.warn(
      `Max custom parameters limit exceeded, limit: ${MAX_PARAMETERS} supplied: ${entries.length} for: ${name}, params will be truncated`,
    );
  }
  return Object.fromEntries(
    entries
      .slice(0, MAX_PARAMETERS)
      .filter(([, value]) => value != null)
      .map(([key, value]) => [key, typeof value === 'string' ? value.slice(0, MAX_TEXT) : value]),
  );
}
