import type { NamedFeeds, Themes } from '../entities';
import type { ChannelDomains, ChannelQualifiers } from '../notifications';

/** What a rider prefers. */
export interface SettingsState {
  /** The feed with which the application opens. */
  readonly preferredFeed: { readonly feed: NamedFeeds };
  readonly isMetric: boolean;
  readonly muteVideo: boolean;
  readonly videoAutoplay: boolean;
  readonly theme: Themes;
  /** By channel key; what is not in here is subscribed. */
  readonly channels: Readonly<Record<string, ChannelSetting>>;
}

export interface ChannelSetting {
  /** Absent from channels that were first set by the switch for all of them. */
  readonly domain?: ChannelDomains;
  readonly entityId?: string;
  /** Written by the notification settings; those of a club write `qualifiers`. */
  readonly qualifier?: readonly ChannelQualifiers[];
  readonly qualifiers?: readonly ChannelQualifiers[];
  readonly subscribed?: boolean;
}
