import type { DomainObjects } from '@/model/entities';
import type { RiderProfile, RidingStyle } from '@/model/records';
import { deviceInfo } from '@/platform/deviceInfo';
import { usageAnalytics } from '@/platform/usageAnalytics';
import {
  bareEvents,
  type GarageOperation,
  garageThings,
  identityActions,
  Prefixes,
  parametricActions,
} from './analyticsEvents';
import { type EventParameters, EventSender, getContext, setContext } from './eventSender';
import { logger } from './logger';

export { Prefixes };

type Prefix = (typeof Prefixes)[keyof typeof Prefixes];
type IdentityPrefix = keyof typeof identityActions;
type ParametricPrefix = keyof typeof parametricActions;

/** `Analytics.logEvent(Prefixes.POST).like().send()`, `….logEvent(Prefixes.COMPOSE).send()` */
type Builders<P extends Prefix> = P extends IdentityPrefix
  ? Readonly<Record<(typeof identityActions)[P][number], () => EventSender>>
  : P extends ParametricPrefix
    ? Readonly<Record<(typeof parametricActions)[P][number], (argument?: string) => EventSender>>
    : EventSender;

// What Google Analytics takes of a user property, in characters.
const MAX_PROPERTY_NAME = 24;
const MAX_PROPERTY_VALUE = 36;

/** Usage analytics. No call ever throws. */
export const Analytics = {
  logEvent<P extends Prefix>(prefix: P): Builders<P> {
    return buildersOf(prefix) as Builders<P>;
  },

  setContext,
  getContext,

  setCurrentScreen(name: string): void {
    if (name) usageAnalytics.logScreenView(name, name);
  },

  sanitize: (value: unknown, limit: number): string => String(value ?? '').slice(0, limit),

  sanitizeUserProperty: (key: unknown, value: unknown) => ({
    key: Analytics.sanitize(key, MAX_PROPERTY_NAME),
    value: Analytics.sanitize(value, MAX_PROPERTY_VALUE),
  }),

  setUserProperty(name: string, rawValue: unknown): void {
    const { key, value } = Analytics.sanitizeUserProperty(name, rawValue);
    if (key) usageAnalytics.setUserProperty(key, value);
  },

  setUserProperties(properties: EventParameters = {}): void {
    const sanitized: Record<string, string> = {};
    for (const [name, rawValue] of Object.entries(properties)) {
      try {
        const { key, value } = Analytics.sanitizeUserProperty(name, rawValue);
        if (key) sanitized[key] = value;
      } catch {
        // Values that cannot be converted to text are left out.
      }
    }
    usageAnalytics.setUserProperties(sanitized);
  },

  /** For a logout: later events are not counted for this rider or their location. */
  forgetUser(): void {
    usageAnalytics.setUserId(null);
    usageAnalytics.setUserProperties({ userId: '', location: '' });
  },

  /** Logs what a rider changed in the profile. */
  logProfileUpdateEvent(updated?: UpdatedProfile, previous?: ShownProfile): void {
    if (!updated || !previous) return;
    const profile = Analytics.logEvent(Prefixes.PROFILE);
    const { username, bio, location } = updated;
    if (username !== previous.username) profile.update_username().sendWithCustomParameters({ username });
    if (bio !== previous.bio) profile.update_bio().sendWithCustomParameters({ bio });

    const humanized = location?.humanized;
    const before = previous.location?.humanized;
    if (humanized && humanized !== before) {
      const event = before ? profile.update_location() : profile.added_location();
      event.sendWithParameters({ humanized });
    }

    const ridingStyles = namesOf(updated.ridingStylesObj);
    if (ridingStyles !== namesOf(previous.ridingStyles)) {
      profile.update_riding_styles().sendWithCustomParameters({ ridingStyles });
    }
  },
};

type ShownProfile = Pick<RiderProfile, 'username' | 'bio'> &
  Partial<Pick<RiderProfile, 'location' | 'ridingStyles'>>;

/** A profile as its form sends it. */
type UpdatedProfile = Omit<ShownProfile, 'ridingStyles'> & {
  readonly ridingStylesObj?: readonly RidingStyle[];
};

const namesOf = (styles: readonly RidingStyle[] = []) =>
  styles
    .map(({ style }) => style)
    .sort()
    .join(',');

/** Logs what a rider does in a garage. Ignores things that are not part of one. */
export function logProfileCrudEvent(
  thing: DomainObjects,
  operation: GarageOperation,
  params: EventParameters = {},
): void {
  const garageThing = garageThings.find((name) => name === thing);
  if (!garageThing) return;
  Analytics.logEvent(Prefixes.PROFILE)[`${garageThing}_${operation}`]().sendWithParameters({ params });
}

const osVersion = Number.parseFloat(deviceInfo.systemVersion);

/** The device, as parameters of an event. Not every browser reveals its version. */
export const deviceInformation = {
  platform: deviceInfo.platformOs,
  osVersion: Number.isNaN(osVersion) ? undefined : osVersion,
};

function buildersOf(prefix: string): unknown {
  if (isKey(identityActions, prefix)) {
    return builders(identityActions[prefix], (action) => () => new EventSender(prefix, action));
  }
  if (isKey(parametricActions, prefix)) {
    return builders(
      parametricActions[prefix],
      (action) => (argument?: string) => new EventSender(prefix, argument ? `${action}_${argument}` : action),
    );
  }
  if (bareEvents.some((event) => event === prefix)) return new EventSender(prefix);
  logger.log(`Analytics service attempted to log event with prefix which has no configuration: ${prefix}`);
  return undefined;
}

const isKey = <T extends object>(table: T, key: PropertyKey): key is keyof T => Object.hasOwn(table, key);

const builders = (
  actions: readonly string[],
  build: (action: string) => (argument?: string) => EventSender,
) => Object.fromEntries(actions.map((action) => [action, build(action)]));
