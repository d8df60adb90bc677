import { logger } from '@/core/logger';
import { keyValueStore } from '@/platform/keyValueStore';
import { onStoredByOtherTab } from '@/platform/otherTabs';
import { secureStore } from '@/platform/secureStore';
import type { RootState } from '@/store/state';

/** Which part of a slice is stored on the device, under the slice's name. */
export type PersistedSlice = { readonly [Name in keyof RootState]: PersistedSliceOf<Name> }[keyof RootState];

interface PersistedSliceOf<Name extends keyof RootState> {
  readonly slice: Name;
  /** All fields are stored when this is left out. */
  readonly fields?: readonly (keyof RootState[Name])[];
  /** Fields for the secure store, with their names there. They are restored only together with the other fields. */
  readonly secrets?: readonly (readonly [field: keyof RootState[Name], name: string])[];
  /** The slice stays stored after a logout: it holds what each rider finds again at the next sign-in. */
  readonly outlivesLogout?: true;
  /** All tabs of a browser show the same: each restores what another one has stored. */
  readonly isSharedByTabs?: true;
}

const REFRESH_TOKEN_ENTRY = 'session.refreshToken';
/** Written after the rider's id and the refresh token: other browser tabs read those when this one changes. */
const ACCESS_TOKEN_ENTRY = 'session.accessToken';

/** Whether the session is still stored: another browser tab may have ended it. */
export const isSessionStored = async (): Promise<boolean> =>
  Boolean(await secureStore.get(REFRESH_TOKEN_ENTRY));

/**
 * Calls `listener` with the rider's id when another browser tab has stored a session. Returns the unsubscribe
 * function.
 */
export function onSessionStoredByOtherTab(listener: (riderId: string) => void): () => void {
  return onStoredByOtherTab(ACCESS_TOKEN_ENTRY, () => {
    readStoredRiderId().then(listener).catch(logger.warn);
  });
}

async function readStoredRiderId(): Promise<string> {
  const auth: Partial<RootState['auth']> = JSON.parse((await keyValueStore.get('auth')) ?? '{}');
  return auth.user?.profile ?? '';
}

export const persistedSlices: readonly PersistedSlice[] = [
  {
    slice: 'auth',
    fields: ['expiresAt', 'user', 'isAuthenticated', 'mayBeDeleted'],
    // The refresh token is written first: with a new one, an outdated access token can still be refreshed.
    secrets: [
      ['refreshToken', REFRESH_TOKEN_ENTRY],
      ['accessToken', ACCESS_TOKEN_ENTRY],
      ['firebaseToken', 'session.firebaseToken'],
    ],
  },
  // A visitor may leave Brumo before the sign-in, to read an e-mail for instance.
  { slice: 'boot', fields: ['dynamicLink'] },
  { slice: 'posts', fields: ['localMediaReferences', 'unsentMedia'], isSharedByTabs: true },
  { slice: 'drafts', outlivesLogout: true, isSharedByTabs: true },
  { slice: 'events', fields: ['invited'], isSharedByTabs: true },
  { slice: 'settings' },
  {
    slice: 'myProfile',
    fields: ['_id', 'username', 'following', 'location', 'avatarUrl', 'viewedTutorial'],
  },
];
