import type { ComponentType } from 'react';
import type { Club, ClubUser } from '@/model/records';
import { databasePath } from '@/platform/realtimeDatabase';
import { type FirebaseConfig, withFirebase } from '@/shared/withFirebase';

type Options = Omit<FirebaseConfig<'club'>, 'ref' | 'propName'>;

/** Gives a screen the record of the club that its inputs name, live. It is drawn only while there is one. */
export const withClub =
  <Inputs extends { readonly clubId: string }>(options: (inputs: Inputs) => Options = () => ({})) =>
  (Screen: ComponentType<Inputs & { readonly club: Club }>) =>
    withFirebase<Inputs, 'club', Club | null>((inputs) => ({
      ...options(inputs),
      ref: databasePath('clubs', 'directory', inputs.clubId),
      propName: 'club',
    }))(
      ({ club, ...inputs }) =>
        club && (
          <Screen {...(inputs as unknown as Inputs)} club={club.owner ? club : { ...club, owner: nobody }} />
        ),
    );

/** Stands for an owner whose account is gone. */
const nobody: ClubUser = { userId: '', userName: '', avatar: '' };
