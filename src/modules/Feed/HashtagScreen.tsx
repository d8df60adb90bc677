import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { fetchHashtagPosts } from '@/modules/Posts/fetchers';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { decodeParam } from '@/shared/navigation/decodeParam';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { PostList } from './PostList';

/** The posts with a hashtag. Each screen has a list of its own, also of the same hashtag. */
export function HashtagScreen({ route }: NativeStackScreenProps<SignedInParams, 'HashtagFeed'>) {
  const hashtag = decodeParam(route.params.hashtag);
  return (
    <ThemedBackground>
      <PostList
        namespace={`hashtags:${hashtag}:${route.key}`}
        feed="hashtags"
        fetchPosts={(request) => fetchHashtagPosts(hashtag, request)}
        disableCache
      />
    </ThemedBackground>
  );
}
