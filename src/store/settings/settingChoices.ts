/*
 * Describes a setting, or one notification channel, as a choice: how it is read from the state,
 * shown there and sent to the server.
 */
import { createAction } from '@/api/actions';
import { ActionTypes } from '@/model/commands';
import type { SettingsState } from '@/model/records';
import type { Choice } from '@/store/choices';
import { actionCreators } from './settingsSlice';

export type Change = Partial<SettingsState>;

export const setting = (name: string): Choice<Change> => ({
  subject: `setting:${name}`,
  read: ({ settings }) => ({ [name]: settings[name as keyof SettingsState] }),
  show: actionCreators.setSettings,
  send: (change) => createAction(ActionTypes.SAVE_SETTINGS, change),
});

/** Whether the rider hears of what goes on in a channel. */
export const channel = (name: string): Choice<Change> => ({
  ...setting(`channels.${name}`),
  // Channels lie one level deeper than settings, so only `read` differs. The subject becomes, for
  // example, `setting:channels.likes`.
  read: ({ settings }) => ({ channels: { [name]: settings.channels[name] } }) as Change,
});
