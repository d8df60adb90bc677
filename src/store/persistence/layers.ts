import { logger } from '@/core/logger';
import { keyValueStore } from '@/platform/keyValueStore';
import { onStoredElsewhere } from '@/platform/otherTabs';
import { secureStore } from '@/platform/secureStore';
import type { RootState } from '@/store/state';

/** What of a slice outlives the application's run. The slice's name is the name of its entry. */
export type Layer = { readonly [Name in keyof RootState]: LayerOf<Name> }[keyof RootState];

interface LayerOf<Name extends keyof RootState> {
  readonly slice: Name;
  /** All fields are kept when this is left out. */
  readonly fields?: readonly (keyof RootState[Name])[];
  /**
   * Texts that nobody else may read, by their names in the secure store. They and the other fields belong together:
   * none is restored without the others.
   */
  readonly secrets?: readonly (readonly [field: keyof RootState[Name], name: string])[];
}

const STORED_SESSION = 'session.refreshToken';
/** Written after what else belongs to the session. */
const STORED_ACCESS = 'session.accessToken';

/** Whether the device still holds the session: another tab of the browser may have ended it. */
export const isSessionStored = async (): Promise<boolean> => Boolean(await secureStore.get(STORED_SESSION));

/** Tells whose session another tab of the browser has stored. Returns what ends that. */
export function onSessionStoredElsewhere(listener: (rider: string) => void): () => void {
  return onStoredElsewhere(STORED_ACCESS, () => {
    readStoredRider()
      .then(listener)
      .catch((error) => logger.warn(error));
  });
}

async function readStoredRider(): Promise<string> {
  const auth: Partial<RootState['auth']> = JSON.parse((await keyValueStore.get('auth')) ?? '{}');
  return auth.user?.profile ?? '';
}

export const layers: readonly Layer[] = [
  {
    slice: 'auth',
    fields: ['expiresAt', 'user', 'isAuthenticated', 'mayBeDeleted'],
    // The refresh token comes first: with a new one, an old access token does no harm.
    secrets: [
      ['refreshToken', STORED_SESSION],
      ['accessToken', STORED_ACCESS],
      ['firebaseToken', 'session.firebaseToken'],
    ],
  },
  // A visitor may leave Brumo on the way to the sign-in, to read a mail for instance.
  { slice: 'boot', fields: ['dynamicLink'] },
  { slice: 'posts', fields: ['localMediaReferences', 'unsentMedia', 'sentCompositions'] },
  { slice: 'drafts' },
  { slice: 'events', fields: ['invited'] },
  { slice: 'settings' },
  {
    slice: 'myProfile',
    fields: ['_id', 'username', 'following', 'location', 'avatarUrl', 'viewedTutorial'],
  },
];
