import { NamedFeeds, Themes } from '@/model/entities';
import { ChannelDomains } from '@/model/notifications';
import type { SettingsState } from '@/model/records';
import { replaceNulls } from '../replaceNulls';

declare module '@/store/state' {
  interface RootState {
    readonly settings: SettingsState;
  }
}

export enum settingsActionKeys {
  GET_SETTINGS = 'settings/GET_SETTINGS',
  SET_SETTINGS = 'settings/SET_SETTINGS',
}

export const actionCreators = {
  /** Makes the settings worker fetch the server's settings. */
  getSettings: () => ({ type: settingsActionKeys.GET_SETTINGS }) as const,
  /** Changes settings on this device only. What the rider sets goes through `saveSettings`. */
  setSettings: (settings?: Partial<SettingsState>) =>
    ({ type: settingsActionKeys.SET_SETTINGS, settings }) as const,
};

type SettingsAction = ReturnType<(typeof actionCreators)[keyof typeof actionCreators]>;

export const initialState: SettingsState = {
  preferredFeed: { feed: NamedFeeds.GLOBAL },
  isMetric: false,
  muteVideo: true,
  videoAutoplay: true,
  theme: Themes.light,
  channels: {
    comments: { domain: ChannelDomains.comments, subscribed: true },
    followers: { domain: ChannelDomains.followers, subscribed: true },
    likes: { domain: ChannelDomains.likes, subscribed: true },
    messages: { domain: ChannelDomains.messages, subscribed: true },
  },
};

/** Channels for which the server has no setting stay as they are. */
const withoutNullChannels = (channels: SettingsState['channels'] | undefined) =>
  Object.fromEntries(Object.entries(channels ?? {}).filter(([, setting]) => setting !== null));

export function settingsReducer(state: SettingsState = initialState, action: SettingsAction): SettingsState {
  switch (action.type) {
    case settingsActionKeys.SET_SETTINGS:
      if (!action.settings) return state;
      return {
        ...state,
        ...replaceNulls(action.settings, initialState),
        // An update may contain only the channels that changed.
        channels: { ...state.channels, ...withoutNullChannels(action.settings.channels) },
      };
    default:
      return state;
  }
}
