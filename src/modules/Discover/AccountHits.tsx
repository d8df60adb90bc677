/*
 * Lists the riders of the surrounding search and opens a profile or records a follow from each
 * row. The hits are filtered on every render against the rider's own id, the store's list of
 * followed riders and a local set of those followed from this list. Rows report a follow upwards,
 * which fills that set and keeps the row in place. Opening a profile sends the analytics event and
 * the conversion before it navigates.
 */
import { useNavigation } from '@react-navigation/native';
import { memo, type ReactElement, useState } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import type { ProfileSummary } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import type { SearchResponse } from '@/platform/searchClient';
import { RiderItemFollow } from '@/shared/profile/RiderItem';
import { type RiderSummary, toRider } from '@/shared/profile/RiderSummary';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { HitList } from '@/shared/search/HitList';
import { useHits } from '@/shared/search/SearchScope';
import { TAB_PICTURE_OVERHANG } from '@/shared/theme/sizes';
import { useAppSelector } from '@/store/hooks';
import { idOf } from '@/store/myProfile/selectors';
import { sendConversion, sourceIdOf, useIsSearchResult } from './searchConversion';

type RiderHit = SearchResponse<ProfileSummary & Pick<RiderSummary, 'ridingStyles'>>['hits'][number];

/** The riders found. Suggestions leave out those whom the rider follows already, except the ones just followed here. */
export function AccountHits({ noResultsComponent }: { noResultsComponent: ReactElement }) {
  const hits = useHits<RiderHit>();
  const isSearchResult = useIsSearchResult();
  const me = useMyProfileId();
  const following = useAppSelector(({ myProfile }) => myProfile.following);
  // Belongs to this mounted list only. After a remount, riders followed earlier are left out of
  // the suggestions like any others.
  const [followedHere, setFollowedHere] = useState<ReadonlySet<string>>(new Set());

  const followed = new Set(following.map(idOf));
  // With hits a, b and c, where a is the rider and b is followed, suggestions show only c and a
  // search shows b and c. If c is then followed here, it is in both sets and stays.
  const riders = hits.filter(
    ({ _id }) => _id !== me && (isSearchResult || !followed.has(_id) || followedHere.has(_id)),
  );
  // Copies the set, as React would skip the render if it got the same object back. The updater
  // form keeps earlier follows when several come in quick succession.
  const addFollowed = (id: string) => setFollowedHere((ids) => new Set(ids).add(id));
  return (
    <HitList
      data={riders}
      keyExtractor={({ objectID }) => objectID}
      renderItem={({ item }) => (
        <RiderRow hit={item} isSearchResult={isSearchResult} onFollow={addFollowed} />
      )}
      empty={noResultsComponent}
      contentContainerStyle={{ paddingBottom: TAB_PICTURE_OVERHANG }}
    />
  );
}

interface RiderRowProps {
  hit: RiderHit;
  isSearchResult: boolean;
  onFollow: (id: string) => void;
}

const RiderRow = memo(function RiderRow({ hit, isSearchResult, onFollow }: RiderRowProps) {
  const navigation = useNavigation();
  const profileId = hit._id;
  const open = () => {
    Analytics.logEvent(Prefixes.PROFILE)
      .select()
      .sendWithParameters({ profileId, sourceId: sourceIdOf(isSearchResult) });
    sendConversion({
      actionType: 'screen',
      actionDestination: SignedInRoutes.ProfileGate,
      actionValue: profileId,
    });
    navigation.navigate(SignedInRoutes.ProfileGate, { profileId });
  };
  const follow = () => {
    onFollow(profileId);
    sendConversion({ actionType: 'follow', actionValue: profileId });
  };
  return <RiderItemFollow rider={toRider(hit)} onPress={open} onFollow={follow} />;
});
