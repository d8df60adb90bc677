import type { Store } from '@reduxjs/toolkit';
import { createAction } from '@/api/actions';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import type { SettingsState } from '@/model/records';
import { useAppStore } from '@/store/hooks';
import { actionCreators as notificationBar } from '@/store/notificationBar/notificationBarSlice';
import type { RootState } from '@/store/state';
import { type OptimisticUpdate, updateOptimistically } from '../optimisticUpdate';
import { actionCreators } from './settingsSlice';

type Changes = Partial<SettingsState>;

/**
 * Shows changed settings at once, and sends them in one command. When the server refuses, the store is rolled back
 * and this rejects.
 */
export async function saveSettings(store: Store<RootState>, changes: Changes): Promise<void> {
  await Promise.all(toUpdates(changes).map(([update, value]) => updateOptimistically(store, update, value)));
}

/** Shows the settings that an earlier run has left in the outbox. After a refusal the server's settings are fetched. */
export async function resumeSettings(
  store: Store<RootState>,
  changes: Changes,
  response: Promise<unknown>,
): Promise<void> {
  try {
    await Promise.all(
      toUpdates(changes).map(([update, value]) =>
        updateOptimistically(store, { ...update, send: () => response }, value),
      ),
    );
  } catch (error) {
    store.dispatch(actionCreators.getSettings());
    throw error;
  }
}

/** Returns `saveSettings` for event handlers: a failure is logged and shown to the rider. */
export function useSaveSettings() {
  const store = useAppStore();
  return async (changes: Changes): Promise<void> => {
    try {
      await saveSettings(store, changes);
    } catch (error) {
      logger.error(error);
      store.dispatch(notificationBar.addError(error, I18n.t('client.errors.general')));
      // Without a response it is unknown which settings the server has.
      store.dispatch(actionCreators.getSettings());
    }
  };
}

/** Each setting and each channel is an optimistic update of its own, so that rolling one back does not undo another. */
const toUpdates = ({
  channels = {},
  ...others
}: Changes): readonly (readonly [OptimisticUpdate<Changes>, Changes])[] => [
  ...Object.entries(others).map(([name, value]) => [settingUpdate(name), { [name]: value }] as const),
  ...Object.entries(channels).map(
    ([name, value]) => [channelUpdate(name), { channels: { [name]: value } }] as const,
  ),
];

const settingUpdate = (name: string): OptimisticUpdate<Changes> => ({
  subject: `setting:${name}`,
  read: ({ settings }) => ({ [name]: settings[name as keyof SettingsState] }),
  show: actionCreators.setSettings,
  send,
});

const channelUpdate = (name: string): OptimisticUpdate<Changes> => ({
  ...settingUpdate(`channels.${name}`),
  read: ({ settings }) => ({ channels: { [name]: settings.channels[name] } }) as Changes,
});

const pending: Changes[] = [];
let command: Promise<unknown>;

/** Sends the settings that were changed together in one command. */
function send(changes: Changes): Promise<unknown> {
  pending.push(changes);
  if (pending.length === 1) {
    command = Promise.resolve().then(() =>
      createAction(ActionTypes.SAVE_SETTINGS, pending.splice(0).reduce(mergeChanges)),
    );
  }
  return command;
}

const mergeChanges = (some: Changes, more: Changes): Changes => ({
  ...some,
  ...more,
  ...((some.channels || more.channels) && { channels: { ...some.channels, ...more.channels } }),
});
