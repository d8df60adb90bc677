import { createContext, use, useState } from 'react';
import { I18n } from '@/localization';
import { BannedStatus } from '@/model/community';
import type { ClubSummary, UserClubRole } from '@/model/records';
import { useDoubleTapGuard } from '@/platform/doubleTapGuard';
import { DatabaseWaiting } from '@/shared/components/DatabaseWaiting';
import { getUsersCoordsFromProfile } from '@/shared/location/places';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { ConnectedSearch } from '@/shared/search/ConnectedSearch';
import { FlatListHits } from '@/shared/search/FlatListHits';
import { GeoSearch } from '@/shared/search/GeoSearch';
import { SearchHeader } from '@/shared/search/SearchHeader';
import { SearchWrap } from '@/shared/search/SearchWrap';
import { spacing } from '@/shared/theme/sizes';
import { ClubItem, ClubPlaceholders } from './ClubItem';
import { JoinButton } from './JoinButton';

/** What the signed-in rider is to each club with which they have to do, by its id. */
export type Standings = Readonly<Record<string, UserClubRole>>;

interface ClubSearchProps {
  /** Absent as long as they are not known. */
  standings?: Standings;
  /** Called with what the rider types. */
  onSearch: (text: string) => void;
}

const inClubs = { indexName: 'club', filters: 'archived:false' };

/** Clubs near the rider's home, also their own. */
export const LocalClubs = (search: ClubSearchProps) => (
  <GeoSearch {...inClubs} _geoloc={getUsersCoordsFromProfile(useMyProfile().location)}>
    <FoundClubs {...search} />
  </GeoSearch>
);

/** Clubs to which the rider does not belong yet. */
export const DiscoverClubs = (search: ClubSearchProps) => (
  <SearchWrap {...inClubs}>
    <FoundClubs {...search} isNewOnly />
  </SearchWrap>
);

function FoundClubs({ standings, onSearch, isNewOnly }: ClubSearchProps & { isNewOnly?: boolean }) {
  const [text, setText] = useState('');
  // A club that was joined may leave the list, and the next one comes under the finger.
  useDoubleTapGuard(isNewOnly && standings);
  const isShown = ({ _id }: ClubSummary) => {
    const { role, bannedStatus } = standings?.[_id] ?? {};
    return bannedStatus !== BannedStatus.banned && !(isNewOnly && role);
  };
  return (
    <>
      <SearchHeader
        placeholder={I18n.t('client.clubs.clubsLanding.discover.searchPlaceholder')}
        value={text}
        onChange={(typed) => {
          setText(typed);
          onSearch(typed);
        }}
      />
      {standings ? (
        <KnownStandings value={standings}>
          <ConnectedSearch placeholder={waiting}>
            <FlatListHits<ClubSummary>
              filterFunction={isShown}
              renderFlatlisItem={({ item }) => <ClubItem club={item} renderBtn={renderJoin} />}
              contentContainerStyle={{ paddingTop: TOP, paddingBottom: spacing(10) }}
            />
          </ConnectedSearch>
        </KnownStandings>
      ) : (
        <DatabaseWaiting>{waiting}</DatabaseWaiting>
      )}
    </>
  );
}

/** For the buttons alone: who joins a club changes one of them, and none of the cards. */
const KnownStandings = createContext<Standings>({});
const Join = ({ club }: { club: ClubSummary }) => (
  <JoinButton club={club} standing={use(KnownStandings)[club._id]} />
);
const renderJoin = (club: ClubSummary) => <Join club={club} />;

const TOP = spacing(1);
const waiting = <ClubPlaceholders top={TOP} />;
