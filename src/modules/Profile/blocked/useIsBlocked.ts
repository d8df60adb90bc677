import { useBlockedProfilesContext } from '@/shared/profile/blocked/BlockedProfilesProvider';

/** Whether the rider has blocked one of these, or was blocked by them. */
export function useIsBlocked(...profileIds: readonly (string | undefined)[]): boolean {
  return useBlockedProfilesContext().both.some(({ _id }) => profileIds.includes(_id));
}
