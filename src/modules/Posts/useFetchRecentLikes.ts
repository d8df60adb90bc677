import { useEffect, useEffectEvent, useState } from 'react';
import * as api from '@/api/posts';
import type { Liker } from '@/model/records';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';
import { generateList, handlePaginatedResponse, type KeyedPage } from '@/store/domain/lists';

const MAX_LIKES = 5;

/** The latest riders who liked a post. Fetched once, and again for another post while there are none. */
export function useFetchRecentLikes(postId: string, onError: (error: unknown) => void): readonly Liker[] {
  const [likes, setLikes] = useState<readonly Liker[]>([]);

  const fetchRecent = useEffectEvent(() => {
    if (likes.length > 0) return;
    return cancellableRequest(fetchLikes(postId, { limit: MAX_LIKES }).catch(onError), (page) => {
      if (page) setLikes(generateList(page.keys, page.entities));
    });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another post needs another request
  useEffect(() => fetchRecent(), [postId]);

  return likes;
}

/** Fetches a page of likes, keyed by the riders' ids. */
export async function fetchLikes(
  postId: string,
  params?: api.PageParameters,
): Promise<KeyedPage<Liker> | undefined> {
  return handlePaginatedResponse(await api.fetchLikes(postId, params), ({ _id }) => _id);
}
