import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { I18n } from '@/localization';
import { EmptyList } from '@/shared/lists/listStates';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useIsMyProfile } from '@/shared/profile/useMyProfile';
import { FollowList } from './FollowList';
import { fetchFollowersList } from './fetchFollows';

/** Who follows a rider. */
export function FollowersScreen({ route }: NativeStackScreenProps<SignedInParams, 'Followers'>) {
  const { profileId } = route.params;
  const whose = useIsMyProfile(profileId) ? 'loggedInUser' : 'otherUsers';
  return (
    <FollowList
      profileId={profileId}
      fetchPage={fetchFollowersList}
      canFollow
      notFoundComponent={<EmptyList text={I18n.t(`client.emptyStates.${whose}.noFollowersText`)} />}
    />
  );
}
