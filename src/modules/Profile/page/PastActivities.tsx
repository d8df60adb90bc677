/*
 * Lists a rider's rides as a paginated `PostList`. The rider comes from the route, or is the
 * signed-in one when the route names nobody. Each rider has a separate list namespace, so the
 * rides of two profiles don't mix. Two layout effects adapt the header: one replaces the back
 * button for those who came from the map, the other puts another rider's name in the title.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useLayoutEffect } from 'react';
import { fetchUserActivities } from '@/api/activities';
import { PostList } from '@/modules/Feed/PostList';
import type { RidePost } from '@/modules/Tracking/details/savedRide';
import { PastActivity } from '@/modules/Tracking/past/PastActivity';
import { useReturnToTracking } from '@/modules/Tracking/useReturnToTracking';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { BackButton } from '@/shared/navigation/BackButton';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { useProfile } from '@/shared/profile/useProfile';
import { spacing } from '@/shared/theme/sizes';
import { truncateHeader } from '@/shared/utilities/names';
import { handlePaginatedResponse } from '@/store/domain/lists';
import { EmptyRidesComponent } from './emptyLists';

/** A rider's rides, newest first. */
export function PastActivities({
  navigation,
  route,
}: NativeStackScreenProps<SignedInParams, 'PastActivities'>) {
  const myProfileId = useMyProfileId();
  // The route may have no params at all, so both the object and the id need a fallback.
  const { profileId = myProfileId, via } = route.params ?? {};
  const cameFromMap = via === 'map';
  // Hooks must run on each render, so this one is told whether it applies instead of being called
  // conditionally.
  const returnToTracking = useReturnToTracking(cameFromMap);
  // A layout effect runs before the screen is painted, so the default back button isn't seen
  // first.
  useLayoutEffect(() => {
    if (cameFromMap) navigation.setOptions({ headerLeft: () => <BackButton onPress={returnToTracking} /> });
  }, [navigation, cameFromMap, returnToTracking]);
  // The title is "My Rides" only for the signed-in rider. A link may open this screen before the profile is loaded.
  const { profile } = useProfile(profileId, true);
  // The name may arrive after the first render. It is among the dependencies, so the title is then
  // set again.
  useLayoutEffect(() => {
    // On the user's own list the title is left as the navigator has set it.
    if (profileId !== myProfileId) navigation.setOptions({ headerTitle: truncateHeader(profile.username) });
  }, [navigation, profileId, myProfileId, profile.username]);

  return (
    <ThemedBackground>
      <PostList
        active
        namespace={`profile:${profileId}:activities`}
        fetchPosts={async (page) =>
          handlePaginatedResponse(await fetchUserActivities(profileId, { ...page }))
        }
        renderItem={({ item }) => <PastActivity activity={item as RidePost} />}
        bufferEnabled={false}
        disableCache
        // The space above the first card is the same as between two cards.
        contentContainerStyle={{ paddingTop: spacing(1) }}
        ListEmptyComponent={<EmptyRidesComponent profileId={profileId} />}
      />
    </ThemedBackground>
  );
}
