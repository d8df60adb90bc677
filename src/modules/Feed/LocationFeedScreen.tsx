/*
 * Lists the posts of the place named in the route, through the shared PostList. The list's name in
 * the store includes the route's key, so two open screens of the same place keep separate pages
 * and scroll independently through them.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { fetchLocationPosts } from '@/modules/Posts/fetchers';
import { ThemedBackground } from '@/shared/components/themedContainers';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { PostList } from './PostList';

/** The posts about a place. */
export function LocationFeedScreen({ route }: NativeStackScreenProps<SignedInParams, 'LocationFeed'>) {
  const { locationId } = route.params;
  return (
    <ThemedBackground>
      <PostList
        namespace={`locations:${locationId}:${route.key}`}
        feed="locations"
        fetchPosts={(request) => fetchLocationPosts(locationId, request)}
        disableCache
      />
    </ThemedBackground>
  );
}
