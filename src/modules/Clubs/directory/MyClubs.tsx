/*
 * Lists a rider's clubs from a live query, in pages of 20. `withFirebase` runs the query, converts
 * its snapshot with `highestFirst` and passes the clubs and the paging to `ClubList`, or shows
 * `NoClubs` when there are none. `ClubList` then hides archived clubs and those being left, so
 * fewer rows may show than were loaded. More pages are requested when the rider nears the end, and
 * by an effect when too few rows remain.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { FlatList } from 'react-native';
import { I18n } from '@/localization';
import { ActionTypes } from '@/model/commands';
import type { MyClub } from '@/model/records';
import { type DatabaseSnapshot, databasePath } from '@/platform/realtimeDatabase';
import { usePendingClubCommands } from '@/shared/clubs/pendingClubCommands';
import { DatabaseLoading } from '@/shared/components/DatabaseLoading';
import { EmptyList } from '@/shared/components/EmptyStateMainText';
import { ToggleInput } from '@/shared/forms/ToggleInput';
import { useScrollToTop } from '@/shared/hooks/useScrollToTop';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { spacing } from '@/shared/theme/sizes';
import { type Paging, withFirebase } from '@/shared/withFirebase';
import { ClubItem } from './ClubItem';

const PAGE_SIZE = 20;
/** This many rows fill any screen. */
const ROWS_PER_SCREEN = 5;

interface MyClubsProps {
  profileId: string;
}

/** The clubs to which a rider belongs, updated live. */
export const MyClubs = withFirebase<MyClubsProps, 'clubs', readonly MyClub[]>(
  ({ profileId }) => ({
    ref: databasePath('clubs', 'users', profileId),
    propName: 'clubs',
    orderByChild: 'sortPriority',
    limit: PAGE_SIZE,
    notFoundComponent: <NoClubs profileId={profileId} />,
  }),
  highestFirst,
)(ClubList);

const NoClubs = ({ profileId }: MyClubsProps) => (
  <EmptyList
    text={I18n.t(
      profileId === useMyProfileId()
        ? 'client.emptyStates.loggedInUser.myClubsNotFound'
        : 'client.profileV2.emptyStates.clubs',
    )}
  />
);

interface ClubListProps extends MyClubsProps, Paging {
  clubs?: readonly MyClub[];
}

function ClubList({ profileId, clubs = [], isLoadingMore, requestNextPage }: ClubListProps) {
  const pendingCommands = usePendingClubCommands();
  // Hides a club while the command to leave it is still pending. The user is compared as well: on
  // another rider's list, a club that the signed-in rider is leaving has to stay.
  const isBeingLeft = ({ _id }: MyClub) =>
    pendingCommands.some(
      ({ type, clubId, userId }) => type === ActionTypes.LEAVE_CLUB && clubId === _id && userId === profileId,
    );
  const [areArchivedShown, setArchivedShown] = useState(false);
  const list = useRef<FlatList>(null);
  useScrollToTop(list);
  // Clubs without an `archived` field count as active.
  const visibleClubs = clubs.filter(
    (club) => (areArchivedShown || club.archived !== true) && !isBeingLeft(club),
  );

  // With most clubs hidden as archived, the list may be too short to scroll, and `onEndReached` never fires.
  const isShort = visibleClubs.length < ROWS_PER_SCREEN;
  // Always calls the latest `requestNextPage` without being a dependency, so a new function from
  // the parent does not start another request.
  const loadMore = useEffectEvent(requestNextPage);
  // biome-ignore lint/correctness/useExhaustiveDependencies: checks again after each page
  useEffect(() => {
    // If 18 of the first 20 clubs are archived, 2 rows remain, and 2 < 5 requests the next page.
    // Should that page leave the list short too, `isShort` does not change, and only the new
    // `clubs` makes the effect run again.
    if (isShort) loadMore();
  }, [isShort, clubs]);

  return (
    <FlatList
      ref={list}
      data={visibleClubs}
      keyExtractor={({ _id }) => _id}
      renderItem={({ item }) => <ClubItem club={item} />}
      onEndReached={requestNextPage}
      onEndReachedThreshold={1}
      ListFooterComponent={isLoadingMore ? <DatabaseLoading /> : null}
      windowSize={5}
      ListHeaderComponent={
        <ToggleInput
          container
          padding
          label={I18n.t('client.clubs.clubsScreen.archiveToggleTitle')}
          subtext={I18n.t('client.clubs.clubsScreen.archiveToggleDesc')}
          value={areArchivedShown}
          onValueChange={setArchivedShown}
        />
      }
      contentContainerStyle={{ paddingBottom: spacing(10) }}
    />
  );
}

/**
 * The query sorts by rising `sortPriority`, so reversing puts the highest on top. `_id` comes
 * after the spread so that the database key wins over an `_id` inside the value.
 */
function highestFirst(snapshot: DatabaseSnapshot): readonly MyClub[] {
  return snapshot.children.map(({ key, value }) => ({ ...(value as MyClub), _id: key })).toReversed();
}
