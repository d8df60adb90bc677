import type { EngagementTypes } from '@/model/feeds';
import { useMonitorContext } from '@/shared/monitor/MonitorProvider';
import { getPost } from '@/store/domain/posts';
import { useAppStore } from '@/store/hooks';

/**
 * Gives what notes that the rider has done something with a post. It reads the post from the store: otherwise a like would
 * draw the pictures anew.
 */
export function useEngage(postId: string) {
  const { getState } = useAppStore();
  const monitor = useMonitorContext();
  return (type: EngagementTypes) => {
    const post = getPost(getState(), postId);
    if (post.data) monitor.engageType(type, post);
  };
}
