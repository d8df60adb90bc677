import { RequestFailure } from '@/api/http';
import { fetchPost } from '@/api/posts';
import type { Post } from '@/model/records';

/** A post as the server has it; nothing when it has none, or one that was deleted. */
export async function findPost(id: string): Promise<Post | undefined> {
  try {
    const { data: post } = (await fetchPost(id)).data;
    return post.isDeleted ? undefined : post;
  } catch (error) {
    if (error instanceof RequestFailure && error.response?.status === 404) return undefined;
    throw error;
  }
}
