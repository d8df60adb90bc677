import { useEffect, useEffectEvent, useState } from 'react';
import { createAction } from '@/api/actions';
import { Analytics, Prefixes } from '@/core/analytics';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import { appState } from '@/platform/appState';
import { type DeviceContact, getContacts } from '@/platform/contacts';
import type { PermissionStatus } from '@/platform/permissions';
import { openSettings } from '@/platform/systemSettings';
import { getContactPermissionStatus, requestContactsPermission } from '@/shared/location/permissions';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { takeAnswer } from '@/shared/utilities/takeAnswer';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { actionCreators } from '../contactsSlice';
import { getDeviceMatches } from '../matches';

/** The server says when it is done with an address book. If it doesn't, there may be matches all the same. */
const PATIENCE_MS = 60_000;

const { setDeviceContacts, setDeviceMatches, setDeviceSavingStatus } = actionCreators;
const contactsEvent = Analytics.logEvent(Prefixes.CONTACTS);

export type SearchState = 'running' | 'failed' | 'done';

/** The phone's address book and the riders in it. The permission is unknown at first. */
export function useAddressBook() {
  const store = useAppStore();
  const { deviceContacts, deviceMatches, deviceSavingStatus } = useAppSelector(({ contacts }) => contacts);
  const [permission, setPermission] = useState<PermissionStatus>();
  /** Whether the server has gone through the address book in this run. */
  const isMatched = deviceSavingStatus === 'completed';
  /** What came of asking for the matches, before that or after. */
  const [lookup, setLookup] = useState<{ isMatched: boolean; hasFailed: boolean }>();
  const isLookedUp = lookup?.isMatched === isMatched;
  const notificationBar = useNotificationBar();

  async function save(contacts: readonly DeviceContact[]): Promise<void> {
    const { deviceSavingStatus: status } = store.getState().contacts;
    // One address book a run is enough. It may be read twice: who answers the system's question comes back to Brumo, too.
    if (status === 'saving' || status === 'completed') return;
    contactsEvent.deviceSave().send();
    store.dispatch(setDeviceSavingStatus('saving'));
    try {
      await createAction(ActionTypes.SAVE_DEVICE_CONTACTS, contacts);
    } catch (error) {
      store.dispatch(setDeviceSavingStatus('failed'));
      logger.tag('contacts').error(error);
      contactsEvent.saveError().send();
    }
  }

  async function read(status: PermissionStatus): Promise<void> {
    if (status === 'granted') {
      const contacts = await getContacts();
      store.dispatch(setDeviceContacts(contacts));
      void save(contacts);
    }
    setPermission(status);
  }

  const apologise = (error: unknown) => {
    logger.tag('contacts').error(error);
    notificationBar.error(I18n.t('client.contacts.device.error'));
  };

  const look = useEffectEvent(() => {
    getContactPermissionStatus()
      .then(read)
      .catch((error) => {
        setPermission('denied');
        apologise(error);
      });
  });
  /** Perhaps from the system's settings. */
  const comeBack = useEffectEvent(() => {
    if (permission !== 'granted') look();
  });
  useEffect(() => {
    look();
    return appState.listen((state) => state === 'active' && comeBack());
  }, []);

  useEffect(() => {
    if (deviceSavingStatus !== 'saving') return;
    const timer = setTimeout(() => store.dispatch(setDeviceSavingStatus('completed')), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [deviceSavingStatus, store]);

  // The friends who were found before show while the server looks for others.
  useEffect(() => {
    if (isLookedUp) return;
    return takeAnswer(
      getDeviceMatches(),
      (matches) => {
        store.dispatch(setDeviceMatches(matches));
        setLookup({ isMatched, hasFailed: false });
      },
      () => setLookup({ isMatched, hasFailed: true }),
    );
  }, [isMatched, isLookedUp, store]);

  function searchState(): SearchState {
    if (deviceSavingStatus === 'failed') return 'failed';
    if (deviceSavingStatus === 'saving' || !isLookedUp) return 'running';
    return lookup.hasFailed ? 'failed' : 'done';
  }

  return {
    permission,
    contacts: deviceContacts,
    matches: deviceMatches,
    search: searchState(),
    retry(): void {
      setLookup(undefined);
      void save(deviceContacts);
    },
    /** Asks for the permission, or leads to where the rider can still give it. */
    async connect(): Promise<void> {
      contactsEvent.requestContacts().sendWithParameters({ permission });
      try {
        if (permission === 'blocked') await openSettings();
        else await read((await requestContactsPermission()) ? 'granted' : await getContactPermissionStatus());
      } catch (error) {
        contactsEvent.requestError().send();
        apologise(error);
      }
    },
  };
}
