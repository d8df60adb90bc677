/*
 * Searches the profile index and shows each hit as a rider who can be invited. The search field is
 * the header of the result list, and both sit inside StyledSearchWrap, which holds the index name
 * and the filters.
 */
import { I18n } from '@/localization';
import type { Club, ProfileSummary } from '@/model/records';
import { useBlockedProfilesAlgoliaFilter } from '@/shared/profile/blocked/FilterBlockedProfiles';
import { toRider } from '@/shared/profile/RiderSummary';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { FlatListHits } from '@/shared/search/FlatListHits';
import { SearchHeader } from '@/shared/search/SearchHeader';
import { StyledSearchWrap } from '@/shared/search/SearchWrap';
import { InviteUser } from './InviteUser';

/** A search among all riders except the owner and the signed-in rider. */
export function SearchTab({ club }: { club: Club }) {
  const me = useMyProfileId();
  // The two ids shape the filter that is sent with the query, so excluded profiles are not removed
  // from the rows afterwards. toRider then converts each hit to the form that InviteUser expects.
  const { filters } = useBlockedProfilesAlgoliaFilter(club.owner.userId, me);
  return (
    <StyledSearchWrap indexName="profile" filters={filters}>
      <FlatListHits<ProfileSummary>
        ListHeaderComponent={
          <SearchHeader placeholder={I18n.t('client.clubs.clubInviteScreen.searchPlaceholder')} />
        }
        renderFlatlisItem={({ item }) => <InviteUser rider={toRider(item)} club={club} />}
      />
    </StyledSearchWrap>
  );
}
