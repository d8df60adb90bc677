import { RequestFailure } from '@/api/http';
import { fetchPost } from '@/api/posts';
import type { Post } from '@/model/records';

/** Fetches a post. `undefined` if it doesn't exist or was deleted. */
export async function fetchPostIfExists(id: string): Promise<Post | undefined> {
  try {
    const { data: post } = (await fetchPost(id)).data;
    return post.isDeleted ? undefined : post;
  } catch (error) {
    if (error instanceof RequestFailure && error.response?.status === 404) return undefined;
    throw error;
  }
}
