/*
 * Lets the rider find others and invite them to the event given in the route. The query, held at
 * the top, selects the search index and is passed down to the list, which merges riders from
 * earlier interactions with the search hits. Each row hides itself for a blocked rider and
 * otherwise offers a button. Whether that button is disabled is read from the store, which the
 * optimistic update changes, so the state outlives the screen.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { memo, useState } from 'react';
import { Keyboard } from 'react-native';
import { inviteUser } from '@/api/events';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import type { ProfileSummary } from '@/model/records';
import { NoResultsFound } from '@/modules/Discover/NoResultsFound';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { getUsersCoordsFromProfile } from '@/shared/location/places';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { FilterBlockedProfiles } from '@/shared/profile/blocked/FilterBlockedProfiles';
import { useIsBlocked } from '@/shared/profile/blocked/useIsBlocked';
import { RiderItem } from '@/shared/profile/RiderItem';
import { RiderRowButton } from '@/shared/profile/RiderRowButton';
import { toRider } from '@/shared/profile/RiderSummary';
import { useMyProfile, useMyProfileId } from '@/shared/profile/useMyProfile';
import { ConnectedSearch } from '@/shared/search/ConnectedSearch';
import { latLngConfigProp } from '@/shared/search/GeoSearch';
import { HitList } from '@/shared/search/HitList';
import { useFilterableInteracted } from '@/shared/search/mostInteracted';
import { SearchHeader } from '@/shared/search/SearchHeader';
import { SearchSettings, useHits } from '@/shared/search/SearchScope';
import { StyledSearchWrap } from '@/shared/search/SearchWrap';
import { uniqueBy } from '@/shared/utilities/uniqueBy';
import { useAppSelector } from '@/store/hooks';
import { useOptimisticUpdate } from '@/store/optimisticUpdate';
import { invitationTo } from '../optimisticUpdates';

/** Searches for riders to invite to an event. Suggests close contacts and riders near by before a search. */
export function InviteUsersList({ route }: NativeStackScreenProps<SignedInParams, 'EventInviteUser'>) {
  const { SEARCH_RIDERS_INDEX, SEARCH_SUGGESTED_RIDERS_INDEX } = useConfig();
  const { location } = useMyProfile();
  // While this is empty, the index of suggested riders is searched with the rider's own
  // coordinates, if there are any. Typing "b" switches to the index of all riders and removes the
  // location settings.
  const [query, setQuery] = useState('');
  return (
    <ThemedBackground>
      <StyledSearchWrap indexName={query ? SEARCH_RIDERS_INDEX : SEARCH_SUGGESTED_RIDERS_INDEX}>
        <FilterBlockedProfiles />
        <SearchSettings hitsPerPage={25} />
        {query === '' && <SearchSettings {...latLngConfigProp(getUsersCoordsFromProfile(location) ?? {})} />}
        <SearchHeader
          debounceTime={450}
          autoCapitalize="none"
          value={query}
          onChange={setQuery}
          // Closes the keyboard, which would cover half of the suggestions.
          onClear={() => Keyboard.dismiss()}
        />
        <ConnectedSearch>
          <Riders query={query} eventId={route.params.event.id} />
        </ConnectedSearch>
      </StyledSearchWrap>
    </ThemedBackground>
  );
}

function Riders({ query, eventId }: { query: string; eventId: string }) {
  const me = useMyProfileId();
  // The same rider can be in both lists. Since `_id` is also the row key, duplicates have to go
  // before the list is rendered.
  const found: readonly ProfileSummary[] = [...useFilterableInteracted(query), ...useHits<ProfileSummary>()];
  // Riders can't invite themselves, so their own profile is left out.
  const riders = uniqueBy(found, ({ _id }) => _id).filter(({ _id }) => _id !== me);
  return (
    <HitList
      data={riders}
      keyExtractor={({ _id }) => _id}
      renderItem={({ item }) => <RiderItemInvite rider={item} eventId={eventId} />}
      empty={<NoResultsFound />}
    />
  );
}

interface RiderItemInviteProps {
  rider: ProfileSummary;
  eventId: string;
}

/**
 * Memoized, so that a new query doesn't render rows again whose `rider` and `eventId` are the same
 * objects and values as before.
 */
const RiderItemInvite = memo(function RiderItemInvite({ rider, eventId }: RiderItemInviteProps) {
  // Checked per row, so it covers earlier contacts as well as search hits. The row also disappears
  // if the rider is blocked while the list is open.
  if (useIsBlocked(rider._id)) return null;
  return (
    <RiderItem isMinimal rider={toRider(rider)} action={<InviteButton rider={rider} eventId={eventId} />} />
  );
});

function InviteButton({ rider, eventId }: RiderItemInviteProps) {
  const update = useOptimisticUpdate();
  // Identifies the invitation by event and rider. The same object supplies the selector and the
  // update, so the button reads the very state that a press changes.
  const invitation = invitationTo(eventId, rider._id);
  const isInvited = useAppSelector(invitation.read);
  // The button is disabled before the server answers. When sending fails for good, the invitation
  // is taken back and the error message is shown, which leaves the button ready for another try.
  const invite = () =>
    update(
      { ...invitation, send: () => inviteUser({ id: eventId, recipientId: rider._id }) },
      true,
      I18n.t('client.events.inviteList.inviteError'),
    );
  return (
    <RiderRowButton
      title={I18n.t('client.events.inviteList.inviteBtn')}
      username={rider.username}
      disabled={isInvited}
      onPress={invite}
    />
  );
}
