import type { ComponentType } from 'react';
import { ActionTypes } from '@/model/commands';
import type { Club, ClubUser } from '@/model/records';
import { databasePath } from '@/platform/realtimeDatabase';
import { usePendingClubCommand } from '@/shared/clubs/pendingClubCommands';
import { type FirebaseConfig, withFirebase } from '@/shared/withFirebase';

type Options = Omit<FirebaseConfig<'club'>, 'ref' | 'propName'>;

/** Passes the club `clubId` to a component, updated live. The component is rendered only while the club exists. */
export const withClubProfile =
  <Props extends { readonly clubId: string }>(options: (props: Props) => Options = () => ({})) =>
  (Screen: ComponentType<Props & { readonly club: Club }>) => {
    const DisplayedClub = ({ club, ...props }: { readonly club: Club }) => (
      <Screen {...(props as unknown as Props)} club={useDisplayedClub(club)} />
    );
    return withFirebase<Props, 'club', Club | null>((props) => ({
      ...options(props),
      ref: databasePath('clubs', 'directory', props.clubId),
      propName: 'club',
    }))(({ club, ...props }) => club && <DisplayedClub {...props} club={club} />);
  };

/** Shows a pending archiving before the database contains it, and adds an owner if the record has none. */
function useDisplayedClub(club: Club): Club {
  const pendingCommand = usePendingClubCommand(club._id);
  const archived = (pendingCommand && archivedAfter[pendingCommand]) ?? club.archived;
  const isSame = club.owner && archived === club.archived;
  return isSame ? club : { ...club, archived, owner: club.owner ?? noOwner };
}

/** The value of `archived` after each command. */
const archivedAfter: Partial<Record<ActionTypes, boolean>> = {
  [ActionTypes.ARCHIVE_CLUB]: true,
  [ActionTypes.UNARCHIVE_CLUB]: false,
};

/** The owner of a club whose owner's account is gone. */
const noOwner: ClubUser = { userId: '', userName: '', avatar: '' };
