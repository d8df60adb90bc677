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

/** Whether the device still holds the session: another tab of the browser may have ended it. */
export const isSessionStored = async (): Promise<boolean> => Boolean(await secureStore.get(STORED_SESSION));

export const layers: readonly Layer[] = [
  {
    slice: 'auth',
    fields: ['expiresAt', 'user', 'isAuthenticated'],
    // The refresh token comes first: with a new one, an old access token does no harm.
    secrets: [
      ['refreshToken', STORED_SESSION],
      ['accessToken', 'session.accessToken'],
      ['firebaseToken', 'session.firebaseToken'],
    ],
  },
  // A visitor may leave Brumo on the way to the sign-in, to read a mail for instance.
  { slice: 'boot', fields: ['dynamicLink'] },
  { slice: 'posts', fields: ['localMediaReferences'] },
  { slice: 'settings' },
  {
    slice: 'myProfile',
    fields: ['_id', 'username', 'following', 'location', 'avatarUrl', 'viewedTutorial'],
  },
];
