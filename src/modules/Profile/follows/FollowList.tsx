import type { ReactElement } from 'react';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { LocalStateList } from '@/shared/lists/LocalStateList';
import { useIsBlocked } from '@/shared/profile/blocked/useIsBlocked';
import { RiderItemFollow } from '@/shared/profile/RiderItem';
import type { RiderSummary } from '@/shared/profile/RiderSummary';
import type { FollowsPage } from './fetchFollows';

interface FollowListProps {
  /** The rider whose list this is. */
  profileId: string;
  fetchPage: (profileId: string, after?: string) => Promise<FollowsPage>;
  /** Whether rows have a follow button. */
  canFollow: boolean;
  notFoundComponent: ReactElement;
}

/** A list of a rider's followers, or of the riders whom they follow. */
export const FollowList = ({ profileId, fetchPage, canFollow, notFoundComponent }: FollowListProps) => (
  <ThemedBackground>
    <LocalStateList
      listKey={profileId}
      fetchData={(cursor) => fetchPage(profileId, cursor)}
      keyExtractor={({ _id }) => _id}
      renderItem={({ item }) => <Rider rider={item} canFollow={canFollow} />}
      bounces={false}
      notFoundComponent={notFoundComponent}
    />
  </ThemedBackground>
);

function Rider({ rider, canFollow }: { rider: RiderSummary; canFollow: boolean }) {
  // The rider may have been blocked on the profile that the row opens.
  if (useIsBlocked(rider._id)) return null;
  return <RiderItemFollow rider={rider} disableFollowBtn={!canFollow} />;
}
