/*
 * Keeps the settings of each rider and merges partial changes into them. Reading falls back to
 * shared defaults until the first save, which stores a full record made of defaults and changes.
 * The table of checks at the end decides both which names can be saved and which values they may
 * have.
 */
import { ActionTypes } from '../../src/model/commands';
import { NamedFeeds, Themes } from '../../src/model/entities';
import { ChannelDomains } from '../../src/model/notifications';
import { asRecord, pick } from '../core/data';
import type { Feature } from '../core/feature';
import { Refusal } from '../core/http';
import type { StoredSettings } from '../core/tables';

/**
 * Shared by all riders without stored settings, so it must not be changed in place. Saving builds
 * new objects instead.
 */
export const defaultSettings: StoredSettings = {
  preferredFeed: { feed: NamedFeeds.GLOBAL },
  isMetric: false,
  videoAutoplay: true,
  theme: Themes.light,
  channels: Object.fromEntries(
    [ChannelDomains.comments, ChannelDomains.followers, ChannelDomains.likes, ChannelDomains.messages].map(
      (domain) => [domain, { domain, subscribed: true }],
    ),
  ),
};

export const settings: Feature = {
  requests: {
    'GET api/v1/profiles/settings': ({ rider, services }) =>
      services.tables.settings.get(rider) ?? defaultSettings,
  },
  commands: {
    // Settings and notification channels are merged: absent ones stay as they are.
    [ActionTypes.SAVE_SETTINGS]: (data, { rider, services: { tables } }) => {
      const current = tables.settings.get(rider) ?? defaultSettings;
      // Names without a check are dropped silently, while a bad value of a known name is refused.
      const changes = pick(data, Object.keys(allowed) as (keyof StoredSettings)[]);
      // Everything is checked before the `put`, so one bad value refuses the whole command.
      for (const [name, value] of Object.entries(changes))
        if (!allowed[name as keyof StoredSettings](value)) throw new Refusal(422, `invalid_${name}`);
      // Merged separately, or a change of one channel would replace all others. Sending only
      // `likes` replaces that entry as a whole and keeps the rest.
      const channels = { ...current.channels, ...asRecord(changes.channels) };
      tables.settings.put(rider, { ...current, ...changes, channels } as StoredSettings);
    },
  },
};

const isBoolean = (value: unknown) => typeof value === 'boolean';

/**
 * The type demands a check for each setting, so a new setting without one doesn't compile.
 */
const allowed: Readonly<Record<keyof StoredSettings, (value: unknown) => boolean>> = {
  preferredFeed: (value) => isOneOf(NamedFeeds, asRecord(value).feed),
  isMetric: isBoolean,
  videoAutoplay: isBoolean,
  theme: (value) => isOneOf(Themes, value),
  // A channel without `subscribed` is on.
  channels: (value) =>
    Object.values(asRecord(value)).every((channel) => isBoolean(asRecord(channel).subscribed ?? true)),
};

/**
 * Compares with the values of the enumeration, not with its keys.
 */
const isOneOf = (names: Readonly<Record<string, string>>, value: unknown) =>
  Object.values<unknown>(names).includes(value);
