/*
 * Shows a rider's rides in the shared `PostList`, under a namespace apart from the one for posts,
 * so the two lists don't mix in the feed slice. The id from the route drives everything: the
 * profile for the title, the requests, the filter for rides just saved and the empty state.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect } from 'react';
import { Analytics, Prefixes } from '@/core/analytics';
import { PostType } from '@/model/entities';
import { PostList } from '@/modules/Feed/PostList';
import { fetchUserRides } from '@/modules/Posts/fetchers';
import { ThemedBackground } from '@/shared/components/themedContainers';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useProfile } from '@/shared/profile/useProfile';
import { truncateHeader } from '@/shared/utilities/names';
import { EmptyRidesComponent } from './emptyLists';
import { isOwnPost } from './ProfilePosts';

/** A rider's published rides. Only links lead here: the application itself opens `PastActivities`. */
export function RidesListScreen({ navigation, route }: NativeStackScreenProps<SignedInParams, 'RidesList'>) {
  const { profileId } = route.params;
  // A link may open this screen before the profile is loaded.
  const { profile } = useProfile(profileId, true);
  // A layout effect sets the title before the screen is painted. It runs again when the username
  // arrives or changes.
  useLayoutEffect(() => {
    navigation.setOptions({ headerTitle: truncateHeader(profile.username) });
  }, [navigation, profile.username]);
  // Depends on the id alone, so a view is logged once per rider and not again when the profile
  // loads.
  useEffect(() => {
    Analytics.logEvent(Prefixes.PROFILE).view_rides().sendWithParameters({ profileId });
  }, [profileId]);
  return (
    <ThemedBackground>
      <PostList
        active
        namespace={`profile:${profileId}:rides`}
        fetchPosts={(request) => fetchUserRides(profileId, request)}
        filterOptimistic={isOwnPost(profileId, PostType.Ride)}
        bufferEnabled={false}
        ListEmptyComponent={<EmptyRidesComponent profileId={profileId} />}
      />
    </ThemedBackground>
  );
}
