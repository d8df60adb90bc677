/*
 * Draws the list of riders who like the post named in the route. The post itself is loaded first,
 * and its state chooses between a spinner, an error with a way to reload, and the list. Once
 * shown, the list fetches the likes itself, page by page, and each like is converted to a rider
 * before its row is drawn.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { fetchLikes } from '@/api/posts';
import { DomainObjects } from '@/model/entities';
import { EmptyList } from '@/shared/components/EmptyStateMainText';
import { ResponseError } from '@/shared/components/ResponseError';
import { CenteredSpinner } from '@/shared/components/spinners';
import { ThemedBackground } from '@/shared/components/themedContainers';
import { LocalStateList, toLocalPage } from '@/shared/lists/LocalStateList';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { RiderItem } from '@/shared/profile/RiderItem';
import { useFetchPost } from '../useFetchPost';
import { likeToRider } from './likeToRider';

/**
 * The most likes that one request asks for. The list passes `after` to say where the next page
 * starts.
 */
const PAGE_SIZE = 100;

/** The riders who like a post. */
export function Likes({ route }: NativeStackScreenProps<SignedInParams, 'Likes'>) {
  const { postId } = route.params;
  const { post, loading, error, fetch } = useFetchPost(postId);
  // Loading is tested before the error, so a reload without data shows the spinner even if an old
  // error is still set. With data present, a reload leaves the list in place.
  return (
    <ThemedBackground>
      {loading && !post.data ? (
        <CenteredSpinner />
      ) : error ? (
        <ResponseError domain={DomainObjects.Post} error={error} onReload={fetch} />
      ) : (
        <LocalStateList
          listKey={`${postId}:likes`}
          fetchData={async (after) => toLocalPage(await fetchLikes(postId, { after, limit: PAGE_SIZE }))}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item }) => <RiderItem isMinimal rider={likeToRider(item)} />}
          bounces={false}
          notFoundComponent={<EmptyList text="No one has liked this yet" />}
        />
      )}
    </ThemedBackground>
  );
}
