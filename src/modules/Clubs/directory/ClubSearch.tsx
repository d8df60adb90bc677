import { createContext, useContext } from 'react';
import { I18n } from '@/localization';
import { BannedStatus } from '@/model/community';
import type { ClubSummary, UserClubRole } from '@/model/records';
import { useDoubleTapGuard } from '@/platform/doubleTapGuard';
import { DatabaseLoading } from '@/shared/components/DatabaseLoading';
import { getUsersCoordsFromProfile } from '@/shared/location/places';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { FlatListHits } from '@/shared/search/FlatListHits';
import { GeoSearch } from '@/shared/search/GeoSearch';
import { SearchHeader } from '@/shared/search/SearchHeader';
import { SearchWrap } from '@/shared/search/SearchWrap';
import { spacing } from '@/shared/theme/sizes';
import { ClubItem } from './ClubItem';
import { JoinButton } from './JoinButton';

/** The signed-in rider's role, ban or invitation by club id. Clubs with none of these are missing. */
export type UserClubRoles = Readonly<Record<string, UserClubRole>>;

interface ClubSearchProps {
  /** `undefined` while loading. */
  userClubRoles?: UserClubRoles;
  onSearch: (text: string) => void;
}

const clubScope = { indexName: 'club', filters: 'archived:false' };

/** Clubs near the rider's home, including those that they belong to. */
export const LocalClubs = (props: ClubSearchProps) => (
  <GeoSearch {...clubScope} _geoloc={getUsersCoordsFromProfile(useMyProfile().location)}>
    <FoundClubs {...props} />
  </GeoSearch>
);

/** Clubs to which the rider does not belong yet. */
export const DiscoverClubs = (props: ClubSearchProps) => (
  <SearchWrap {...clubScope}>
    <FoundClubs {...props} excludesJoined />
  </SearchWrap>
);

function FoundClubs({
  userClubRoles,
  onSearch,
  excludesJoined,
}: ClubSearchProps & { excludesJoined?: boolean }) {
  // Joining a club removes it from the list: a second tap must not hit the club that moves into its place.
  useDoubleTapGuard(excludesJoined && userClubRoles);
  const isListed = ({ _id }: ClubSummary) => {
    const { role, bannedStatus } = userClubRoles?.[_id] ?? {};
    return bannedStatus !== BannedStatus.banned && !(excludesJoined && role);
  };
  return (
    <UserClubRolesContext value={userClubRoles ?? noRoles}>
      <FlatListHits<ClubSummary>
        ListHeaderComponent={
          <SearchHeader
            placeholder={I18n.t('client.clubs.clubsLanding.discover.searchPlaceholder')}
            onChange={onSearch}
          />
        }
        loadingComponent={userClubRoles ? undefined : <DatabaseLoading />}
        filterFunction={isListed}
        renderFlatlisItem={({ item }) => <ClubItem club={item} renderBtn={renderJoin} />}
        contentContainerStyle={{ paddingBottom: spacing(10) }}
      />
    </UserClubRolesContext>
  );
}

const noRoles: UserClubRoles = {};
/** A context, so that joining a club redraws the join buttons only and not the rows. */
const UserClubRolesContext = createContext(noRoles);
const Join = ({ club }: { club: ClubSummary }) => (
  <JoinButton club={club} userClubRole={useContext(UserClubRolesContext)[club._id]} />
);
const renderJoin = (club: ClubSummary) => <Join club={club} />;
