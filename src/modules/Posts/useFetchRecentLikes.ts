import { useEffect, useEffectEvent, useState } from 'react';
import * as api from '@/api/posts';
import type { Liker } from '@/model/records';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';
import { generateList, handlePaginatedResponse, type KeyedPage } from '@/store/domain/lists';

const RECENT = 5;

/** The last few riders who liked a post. They are asked for once; without any, again when the post changes. */
export function useFetchRecentLikes(postId: string, onError: (error: unknown) => void): readonly Liker[] {
  const [likes, setLikes] = useState<readonly Liker[]>([]);

  const ask = useEffectEvent(() => {
    if (likes.length > 0) return;
    return cancellableRequest(fetchLikes(postId, { limit: RECENT }).catch(onError), (page) => {
      if (page) setLikes(generateList(page.keys, page.entities));
    });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks anew for another post
  useEffect(() => ask(), [postId]);

  return likes;
}

/** Who likes a post, by their ids. */
export async function fetchLikes(
  postId: string,
  params?: api.PageParameters,
): Promise<KeyedPage<Liker> | undefined> {
  return handlePaginatedResponse(await api.fetchLikes(postId, params), ({ _id }) => _id);
}
