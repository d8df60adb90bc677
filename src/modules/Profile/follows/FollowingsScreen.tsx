/*
 * Connects the route's `profileId` to the shared `FollowList`, with the followed riders as the
 * source of its pages.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useIsMyProfile } from '@/shared/profile/useMyProfile';
import { EmptyFollowingList } from './EmptyFollowingList';
import { FollowList } from './FollowList';
import { fetchFollowingList } from './fetchFollows';

/** The riders whom a rider follows. */
export function FollowingsScreen({ route }: NativeStackScreenProps<SignedInParams, 'Followings'>) {
  const { profileId } = route.params;
  // Decides two things: the user's own list has its follow buttons disabled, and its empty state
  // offers a way to find riders.
  const isMine = useIsMyProfile(profileId);
  return (
    <FollowList
      profileId={profileId}
      fetchPage={fetchFollowingList}
      canFollow={!isMine}
      notFoundComponent={<EmptyFollowingList isMyProfile={isMine} />}
    />
  );
}
