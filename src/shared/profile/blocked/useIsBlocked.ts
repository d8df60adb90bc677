import { useBlockedProfilesContext } from './BlockedProfilesProvider';

/** Whether the rider has blocked one of these riders, or was blocked by one. */
export function useIsBlocked(...profileIds: readonly (string | undefined)[]): boolean {
  return useBlockedProfilesContext().both.some(({ _id }) => profileIds.includes(_id));
}
