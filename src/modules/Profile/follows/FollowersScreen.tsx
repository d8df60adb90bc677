/*
 * Connects the route's `profileId` to the shared `FollowList`, with followers as the source of its
 * pages. Rows can be followed on any profile, the user's own included.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { I18n } from '@/localization';
import { EmptyList } from '@/shared/components/EmptyStateMainText';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useIsMyProfile } from '@/shared/profile/useMyProfile';
import { FollowList } from './FollowList';
import { fetchFollowersList } from './fetchFollows';

/** A rider's followers. */
export function FollowersScreen({ route }: NativeStackScreenProps<SignedInParams, 'Followers'>) {
  const { profileId } = route.params;
  // Selects the wording: on the user's own profile the key becomes
  // `client.emptyStates.loggedInUser.noFollowersText`.
  const textGroup = useIsMyProfile(profileId) ? 'loggedInUser' : 'otherUsers';
  return (
    <FollowList
      profileId={profileId}
      fetchPage={fetchFollowersList}
      canFollow
      notFoundComponent={<EmptyList text={I18n.t(`client.emptyStates.${textGroup}.noFollowersText`)} />}
    />
  );
}
