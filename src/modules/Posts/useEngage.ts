import type { EngagementTypes } from '@/model/feeds';
import { useMonitorContext } from '@/shared/monitor/MonitorProvider';
import { getPost } from '@/store/domain/posts';
import { useAppStore } from '@/store/hooks';

/**
 * Returns a function that records that the rider has interacted with a post. It reads the post from the store, so that
 * a like doesn't render the pictures again.
 */
export function useEngage(postId: string) {
  const { getState } = useAppStore();
  const monitor = useMonitorContext();
  return (type: EngagementTypes) => {
    const post = getPost(getState(), postId);
    if (post.data) monitor.engageType(type, post);
  };
}
