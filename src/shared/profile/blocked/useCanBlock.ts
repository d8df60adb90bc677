import { useConfig } from '@/core/config/ConfigProvider';
import { useBlockedProfilesContext } from './BlockedProfilesProvider';

/** Whether the signed-in rider can block another: not twice, and only where the configuration allows it. */
export function useCanBlock(profileId: string | undefined): boolean {
  const { BLOCKING_ENABLED } = useConfig();
  const { youBlocked } = useBlockedProfilesContext();
  return BLOCKING_ENABLED && Boolean(profileId) && !youBlocked.some(({ _id }) => _id === profileId);
}
