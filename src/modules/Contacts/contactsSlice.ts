/*
 * Holds what is known of the rider's contacts in the store: the address book, the riders matched
 * from it and from Facebook, and how far the matching has come. Screens dispatch the action
 * creators, and the reducer builds a new state from the payload. Matches accumulate, while the
 * address book, the time and the status are replaced by the newest value.
 */
import type { DeviceContact } from '@/platform/contacts';
import type { RiderSummary } from '@/shared/profile/RiderSummary';

/**
 * Merges `contacts` into the shared `RootState` type, so that selectors such as the one in
 * `Facebook` are typed.
 */
declare module '@/store/state' {
  interface RootState {
    readonly contacts: ContactsState;
  }
}

interface ContactsState {
  /** The phone's address book, as it was last read. */
  readonly deviceContacts: readonly DeviceContact[];
  /** The riders found in the address book, and below those among the rider's Facebook friends. */
  readonly deviceMatches: readonly RiderSummary[];
  readonly facebookMatches: readonly RiderSummary[];
  /** When the Facebook friends were last sent. */
  readonly lastSavedFacebookContacts: number | null;
  /** The server's progress in matching the address book. */
  readonly deviceSavingStatus: SavingStatus;
}

type SavingStatus = 'idle' | 'saving' | 'completed' | 'failed';

const initialState: ContactsState = {
  deviceContacts: [],
  deviceMatches: [],
  facebookMatches: [],
  lastSavedFacebookContacts: null,
  deviceSavingStatus: 'idle',
};

export const actionTypeKeys = {
  SET_DEVICE_MATCHES: 'contacts/SET_DEVICE_MATCHES',
  SET_FACEBOOK_MATCHES: 'contacts/SET_FACEBOOK_MATCHES',
  SET_DEVICE_CONTACTS: 'contacts/SET_DEVICE_CONTACTS',
  SET_LAST_SAVED_FACEBOOK_CONTACTS: 'contacts/SET_LAST_SAVED_FACEBOOK_CONTACTS',
  SET_DEVICE_SAVING_STATUS: 'contacts/SET_DEVICE_SAVING_STATUS',
} as const;

/**
 * The lists are optional: without one, the match actions add nobody, but `setDeviceContacts`
 * empties the address book.
 */
export const actionCreators = {
  setDeviceMatches: (matches?: readonly RiderSummary[]) => ({
    type: actionTypeKeys.SET_DEVICE_MATCHES,
    payload: { matches },
  }),
  setFacebookMatches: (matches?: readonly RiderSummary[]) => ({
    type: actionTypeKeys.SET_FACEBOOK_MATCHES,
    payload: { matches },
  }),
  setDeviceContacts: (contacts?: readonly DeviceContact[]) => ({
    type: actionTypeKeys.SET_DEVICE_CONTACTS,
    payload: { contacts },
  }),
  setLastSavedFacebookContact: (time: number) => ({
    type: actionTypeKeys.SET_LAST_SAVED_FACEBOOK_CONTACTS,
    payload: { time },
  }),
  setDeviceSavingStatus: (status: SavingStatus) => ({
    type: actionTypeKeys.SET_DEVICE_SAVING_STATUS,
    payload: { status },
  }),
};

/**
 * Derived from the creators, so that a new creator joins the union by itself and the reducer's
 * `switch` can narrow the payload by `type`.
 */
type ContactsAction = ReturnType<(typeof actionCreators)[keyof typeof actionCreators]>;

export function contactsReducer(state: ContactsState = initialState, action: ContactsAction): ContactsState {
  switch (action.type) {
    case actionTypeKeys.SET_DEVICE_MATCHES:
      return { ...state, deviceMatches: addRiders(state.deviceMatches, action.payload.matches) };
    case actionTypeKeys.SET_FACEBOOK_MATCHES:
      return { ...state, facebookMatches: addRiders(state.facebookMatches, action.payload.matches) };
    case actionTypeKeys.SET_DEVICE_CONTACTS:
      // Replaced, not merged: a contact deleted on the phone must disappear here too.
      return { ...state, deviceContacts: action.payload.contacts ?? [] };
    case actionTypeKeys.SET_LAST_SAVED_FACEBOOK_CONTACTS:
      return { ...state, lastSavedFacebookContacts: action.payload.time };
    case actionTypeKeys.SET_DEVICE_SAVING_STATUS:
      return { ...state, deviceSavingStatus: action.payload.status };
    // Actions of other slices end up here. The same object is returned, so that selectors see no
    // change.
    default:
      return state;
  }
}

/**
 * Adds the riders not yet known, by `_id`. With a and b stored, finding b and c gives a, b, c: the
 * order stays and the stored b wins over the new one. The result is a new array even if nobody was
 * added, and `Facebook` relies on that to notice that matches were stored in the meantime.
 */
function addRiders(
  riders: readonly RiderSummary[],
  found: readonly RiderSummary[] = [],
): readonly RiderSummary[] {
  const byId = new Map(riders.map((rider) => [rider._id, rider]));
  for (const rider of found) if (!byId.has(rider._id)) byId.set(rider._id, rider);
  return [...byId.values()];
}
