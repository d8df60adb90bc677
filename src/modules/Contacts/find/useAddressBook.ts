import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { createAction } from '@/api/actions';
import { Analytics, Prefixes } from '@/core/analytics';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import { appState } from '@/platform/appState';
import { type DeviceContact, getContacts } from '@/platform/contacts';
import type { PermissionStatus } from '@/platform/permissions';
import { openSettings } from '@/platform/systemSettings';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { getContactPermissionStatus, requestContactsPermission } from '@/shared/permissions';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { actionCreators } from '../contactsSlice';
import { getDeviceMatches } from '../matches';

/**
 * The server sends a message when it has matched the address book. Without one, the matches are loaded after this time.
 */
const MATCHING_TIMEOUT_MS = 60_000;

const { setDeviceContacts, setDeviceMatches, setDeviceSavingStatus } = actionCreators;
const contactsEvent = Analytics.logEvent(Prefixes.CONTACTS);

export type MatchingState = 'running' | 'failed' | 'done';

const requestPermission = async (): Promise<PermissionStatus> =>
  (await requestContactsPermission()) ? 'granted' : getContactPermissionStatus();

/** The phone's address book and the riders in it. `permission` is undefined until it is known. */
export function useAddressBook() {
  const store = useAppStore();
  const { deviceContacts, deviceMatches, deviceSavingStatus } = useAppSelector(({ contacts }) => contacts);
  const [permission, setPermission] = useState<PermissionStatus>();
  /** Whether the server has matched the address book since the application started. */
  const isMatched = deviceSavingStatus === 'completed';
  /** The result of the last request for matches, and whether it was made after the server was done. */
  const [lastRequest, setLastRequest] = useState<{ isMatched: boolean; hasFailed: boolean }>();
  const isUpToDate = lastRequest?.isMatched === isMatched;
  const notificationBar = useNotificationBar();
  const hasSent = useRef(false);

  async function sendContacts(contacts: readonly DeviceContact[]): Promise<void> {
    const { deviceSavingStatus: status } = store.getState().contacts;
    // The address book may be read twice, as closing the permission dialog also brings the application back to the
    // foreground. A rider who comes back to this page before the server is done sends it again: it may have changed.
    if (status === 'completed' || (status === 'saving' && hasSent.current)) return;
    hasSent.current = true;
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

  async function applyPermission(status: PermissionStatus): Promise<void> {
    if (status === 'granted') {
      const contacts = await getContacts();
      store.dispatch(setDeviceContacts(contacts));
      void sendContacts(contacts);
    }
    setPermission(status);
  }

  const reportError = (error: unknown) => {
    logger.tag('contacts').error(error);
    notificationBar.error(I18n.t('client.contacts.device.error'));
  };

  const loadContacts = useEffectEvent(() => {
    getContactPermissionStatus()
      .then(applyPermission)
      .catch((error) => {
        setPermission('denied');
        reportError(error);
      });
  });
  /** The rider may have given the permission in the system's settings. */
  const retryOnReturn = useEffectEvent(() => {
    if (permission !== 'granted') loadContacts();
  });
  useEffect(() => {
    loadContacts();
    return appState.subscribe((state) => state === 'active' && retryOnReturn());
  }, []);

  useEffect(() => {
    if (deviceSavingStatus !== 'saving') return;
    const timer = setTimeout(() => store.dispatch(setDeviceSavingStatus('completed')), MATCHING_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [deviceSavingStatus, store]);

  // Loads earlier matches at once, and all of them when the server is done.
  useEffect(() => {
    if (isUpToDate) return;
    return cancellableRequest(
      getDeviceMatches(),
      (matches) => {
        store.dispatch(setDeviceMatches(matches));
        setLastRequest({ isMatched, hasFailed: false });
      },
      () => setLastRequest({ isMatched, hasFailed: true }),
      'contacts',
    );
  }, [isMatched, isUpToDate, store]);

  function getMatchingState(): MatchingState {
    if (deviceSavingStatus === 'failed') return 'failed';
    if (deviceSavingStatus === 'saving' || !isUpToDate) return 'running';
    return lastRequest.hasFailed ? 'failed' : 'done';
  }

  return {
    permission,
    contacts: deviceContacts,
    matches: deviceMatches,
    matchingState: getMatchingState(),
    retry(): void {
      setLastRequest(undefined);
      void sendContacts(deviceContacts);
    },
    /** Asks for the permission, or opens the system's settings if it cannot be asked for again. */
    async connect(): Promise<void> {
      contactsEvent.requestContacts().sendWithParameters({ permission });
      try {
        if (permission === 'blocked') await openSettings();
        else await applyPermission(await requestPermission());
      } catch (error) {
        contactsEvent.requestError().send();
        reportError(error);
      }
    },
  };
}
