import { useRef } from 'react';
import { fetchPost } from '@/api/posts';
import { useConfig } from '@/core/config/ConfigProvider';
import type { Post } from '@/model/records';
import { useInterval } from '@/shared/hooks/useInterval';
import { useUpdatePost } from '@/store/domain/posts';

/** This is a hook, although its name doesn't start with "use". */
export const attachPostPoller = usePostPoller;

/**
 * Polls some fields of a post while enabled, such as the state of a video that the server is processing. The
 * configuration limits the number of requests, which also counts those from before the poller was disabled and enabled
 * again.
 */
function usePostPoller(
  id: string,
  enabled: boolean,
  fields: readonly (keyof Post)[],
  onError: (error: unknown) => void,
): void {
  const { POST_POLL_FREQUENCY_MS, POST_POLLS_LIMIT } = useConfig();
  const updatePost = useUpdatePost();
  const remainingPolls = useRef(POST_POLLS_LIMIT);

  async function poll(): Promise<void> {
    if (remainingPolls.current <= 0) return;
    remainingPolls.current -= 1;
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
