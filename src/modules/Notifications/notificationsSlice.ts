/*
 * Keeps the order of the loaded notifications, the cursors for loading more at either end, and
 * what push messages are suppressed. The state holds ids only, and the notifications themselves
 * are in `domain.notifications`. Pages arrive as keys with their cursors: appended when older,
 * prepended when newer, or set as a new list. The suppressor is changed separately and survives
 * all of these.
 */
import type { PageCursor } from '@/model/records';
import { concat, prepend } from '@/store/domain/keyLists';

/**
 * This extends only the type, so the store has to mount the reducer under the same name,
 * `notifications`.
 */
declare module '@/store/state' {
  interface RootState {
    readonly notifications: NotificationsState;
  }
}

export interface NotificationsState {
  /** The ids of the loaded notifications, newest first. */
  readonly keys: readonly string[];
  /** The server's cursors for both ends. `after` is `null` once the oldest notification is loaded. */
  readonly cursors: PageCursor;
  readonly suppressor: NotificationSuppressor;
}

/** Push messages that are not shown because the rider is looking at their content. */
interface NotificationSuppressor {
  readonly channels: readonly string[];
  readonly notifications: readonly string[];
}

/**
 * The empty cursors must not be `null`: `isLoaded` would then take the empty list for a loaded
 * one, and nothing older would be requested.
 */
const initialState: NotificationsState = {
  keys: [],
  cursors: { before: '', after: '' },
  suppressor: { channels: [], notifications: [] },
};

export const actionTypeKeys = {
  APPEND_KEYS: 'notifications/APPEND_KEYS',
  PREPEND_KEYS: 'notifications/PREPEND_KEYS',
  SET_KEYS: 'notifications/SET_KEYS',
  SET_SUPPRESSOR: 'notifications/SET_SUPPRESSOR',
  CLEAR_SUPPRESSOR_SUCCESS: 'notifications/CLEAR_SUPPRESSOR_SUCCESS',
  SET_SUPPRESSED_IDS: 'notifications/SET_SUPPRESSED_IDS',
} as const;

export const actionCreators = {
  appendKeys: (keys: readonly string[], cursors?: PageCursor) => ({
    type: actionTypeKeys.APPEND_KEYS,
    payload: { keys, cursors },
  }),
  prependKeys: (keys: readonly string[], cursors?: PageCursor) => ({
    type: actionTypeKeys.PREPEND_KEYS,
    payload: { keys, cursors },
  }),
  setKeys: (keys: readonly string[], cursors: PageCursor) => ({
    type: actionTypeKeys.SET_KEYS,
    payload: { keys, cursors },
  }),
  setSuppressor: (channels: readonly string[]) => ({ type: actionTypeKeys.SET_SUPPRESSOR, channels }),
  clearSuppressor: () => ({ type: actionTypeKeys.CLEAR_SUPPRESSOR_SUCCESS }),
  setSuppressedNotifications: (notifications: readonly string[]) => ({
    type: actionTypeKeys.SET_SUPPRESSED_IDS,
    notifications,
  }),
};

type NotificationsAction = ReturnType<(typeof actionCreators)[keyof typeof actionCreators]>;

export function notificationsReducer(
  state: NotificationsState = initialState,
  action: NotificationsAction,
): NotificationsState {
  switch (action.type) {
    case actionTypeKeys.APPEND_KEYS: {
      const { keys, cursors } = action.payload;
      // Older pages do not move the newest end, so a `before` that is already set stays. A page
      // without `after` is the last one, and the `null` stored for it stops `loadOlder`. Without
      // any cursors both ends stay as they are.
      return {
        ...state,
        keys: concat(state.keys, keys),
        cursors: cursors
          ? { before: state.cursors.before || cursors.before, after: cursors.after || null }
          : state.cursors,
      };
    }
    case actionTypeKeys.PREPEND_KEYS: {
      const { keys, cursors } = action.payload;
      // Only `before` can change here, and a page without one keeps the former value. Taking over
      // the page's `after` would make `loadOlder` continue from the wrong place.
      return {
        ...state,
        keys: prepend(keys, state.keys),
        cursors: { ...state.cursors, before: cursors?.before || state.cursors.before },
      };
    }
    // Keys and cursors are replaced together, because cursors of the former list would not fit the
    // new keys.
    case actionTypeKeys.SET_KEYS:
      return { ...state, ...action.payload };
    // The new channels replace the former ones rather than adding to them.
    case actionTypeKeys.SET_SUPPRESSOR:
      return { ...state, suppressor: { ...state.suppressor, channels: action.channels } };
    case actionTypeKeys.CLEAR_SUPPRESSOR_SUCCESS:
      return { ...state, suppressor: initialState.suppressor };
    case actionTypeKeys.SET_SUPPRESSED_IDS:
      return { ...state, suppressor: { ...state.suppressor, notifications: action.notifications } };
    default:
      return state;
  }
}
