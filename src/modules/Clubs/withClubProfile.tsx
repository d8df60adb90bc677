import type { ComponentType } from 'react';
import type { Club, ClubUser } from '@/model/records';
import { databasePath } from '@/platform/realtimeDatabase';
import { type FirebaseConfig, withFirebase } from '@/shared/withFirebase';

type Options = Omit<FirebaseConfig<'club'>, 'ref' | 'propName'>;

/** Passes the club `clubId` to a component, updated live. The component is rendered only while the club exists. */
export const withClubProfile =
  <Props extends { readonly clubId: string }>(options: (props: Props) => Options = () => ({})) =>
  (Screen: ComponentType<Props & { readonly club: Club }>) =>
    withFirebase<Props, 'club', Club | null>((props) => ({
      ...options(props),
      ref: databasePath('clubs', 'directory', props.clubId),
      propName: 'club',
    }))(
      ({ club, ...props }) =>
        club && (
          <Screen {...(props as unknown as Props)} club={club.owner ? club : { ...club, owner: noOwner }} />
        ),
    );

/** The owner of a club whose owner's account is gone. */
const noOwner: ClubUser = { userId: '', userName: '', avatar: '' };
