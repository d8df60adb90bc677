import type { ReactElement } from 'react';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { LocalStateList } from '@/shared/lists/LocalStateList';
import { useIsBlocked } from '@/shared/profile/blocked/useIsBlocked';
import { RiderItemFollow } from '@/shared/profile/RiderItem';
import type { RiderSummary } from '@/shared/profile/RiderSummary';
import { useIsMyProfile } from '@/shared/profile/useMyProfile';
import type { FollowsPage } from './fetchFollows';

interface FollowListProps {
  /** Whose list it is. */
  profileId: string;
  fetchPage: (profileId: string, after?: string) => Promise<FollowsPage>;
  /** Whether the riders can be followed from here. */
  canFollow: boolean;
  notFoundComponent: ReactElement;
}

/** The riders who follow somebody, or whom somebody follows. */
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
  const isMe = useIsMyProfile(rider._id);
  // The profile that the row leads to may just have been blocked.
  if (useIsBlocked(rider._id)) return null;
  return <RiderItemFollow rider={rider} disableFollowBtn={!canFollow || isMe} />;
}
