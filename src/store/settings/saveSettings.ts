import type { Store } from '@reduxjs/toolkit';
import { createAction } from '@/api/actions';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import type { SettingsState } from '@/model/records';
import { useAppStore } from '@/store/hooks';
import { actionCreators as notificationBar } from '@/store/notificationBar/notificationBarSlice';
import type { RootState } from '@/store/state';
import { checkObjectsAreEqual } from '../domain/checkObjectsAreEqual';
import { type OptimisticField, updateOptimistically } from '../optimisticUpdate';
import { actionCreators } from './settingsSlice';

type Changes = Partial<SettingsState>;
type Fields = readonly (readonly [OptimisticField<Changes>, Changes])[];

/**
 * Shows changed settings at once, sends them in one command, and then fetches what the server has. When the server
 * refuses, the store is rolled back and this rejects. It resolves with false when newer changes have replaced these.
 * The command contains `changes` as they are: a screen that changes one notification channel also passes the others that
 * it shows.
 */
export function saveSettings(store: Store<RootState>, changes: Changes): Promise<boolean> {
  let command: Promise<unknown> | undefined;
  const fields = toFields(changes);
  // The others would only cost time at each change of the store.
  const changed = fields.filter(([{ read }, value]) => !checkObjectsAreEqual(read(store.getState()), value));
  return showUntilSaved(store, changed.length > 0 ? changed : fields, () => {
    command ??= createAction(ActionTypes.SAVE_SETTINGS, changes);
    return command;
  });
}

/** Shows the settings that an earlier run has left in the outbox. */
export const resumeSettings = (
  store: Store<RootState>,
  changes: Changes,
  response: Promise<unknown>,
): Promise<boolean> => showUntilSaved(store, toFields(changes), () => response);

async function showUntilSaved(
  store: Store<RootState>,
  fields: Fields,
  send: () => Promise<unknown>,
): Promise<boolean> {
  try {
    const accepted = await Promise.all(
      fields.map(([field, value]) => updateOptimistically(store, { ...field, send }, value)),
    );
    return accepted.every(Boolean);
  } finally {
    store.dispatch(actionCreators.getSettings());
  }
}

/** Returns `saveSettings` for event handlers: a failure is logged and shown to the rider, and it resolves with false. */
export function useSaveSettings() {
  const store = useAppStore();
  return async (changes: Changes): Promise<boolean> => {
    try {
      return await saveSettings(store, changes);
    } catch (error) {
      logger.error(error);
      store.dispatch(notificationBar.addError(error, I18n.t('client.errors.general')));
      return false;
    }
  };
}

/** Each setting and each channel is an optimistic update of its own, so that rolling one back does not undo another. */
const toFields = ({ channels = {}, ...others }: Changes): Fields => [
  ...Object.entries(others).map(([name, value]) => [settingField(name), { [name]: value }] as const),
  ...Object.entries(channels).map(
    ([name, value]) => [channelField(name), { channels: { [name]: value } }] as const,
  ),
];

const settingField = (name: string): OptimisticField<Changes> => ({
  subject: `setting:${name}`,
  read: ({ settings }) => ({ [name]: settings[name as keyof SettingsState] }),
  show: actionCreators.setSettings,
});

const channelField = (name: string): OptimisticField<Changes> => ({
  ...settingField(`channels.${name}`),
  read: ({ settings }) => ({ channels: { [name]: settings.channels[name] } }) as Changes,
});
