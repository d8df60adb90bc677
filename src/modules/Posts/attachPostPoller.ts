import { useRef } from 'react';
import { fetchPost } from '@/api/posts';
import { useConfig } from '@/core/config/ConfigProvider';
import type { Post } from '@/model/records';
import { useInterval } from '@/shared/hooks/useInterval';
import { useUpdatePost } from '@/store/domain/posts';

/** A hook, whatever its name says. */
export const attachPostPoller = usePostPoller;

/**
 * Asks for some fields of a post again and again while it is enabled, such as those of a video that the server is
 * working on. It ends after so many times as the configuration allows, however often it is turned off and on.
 */
function usePostPoller(
  id: string,
  enabled: boolean,
  fields: readonly (keyof Post)[],
  onError: (error: unknown) => void,
): void {
  const { POST_POLL_FREQUENCY_MS, POST_POLLS_LIMIT } = useConfig();
  const updatePost = useUpdatePost();
  const left = useRef(POST_POLLS_LIMIT);

  async function poll(): Promise<void> {
    if (left.current <= 0) return;
    left.current -= 1;
    try {
      const { data: post } = (await fetchPost(id)).data;
      if (!post) return;
      updatePost({ ...Object.fromEntries(fields.map((field) => [field, post[field]])), id });
    } catch (error) {
      onError(error);
    }
  }
  useInterval(() => void poll(), enabled ? POST_POLL_FREQUENCY_MS : null);
}
