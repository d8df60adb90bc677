import { useBlockedProfilesContext } from './BlockedProfilesProvider';

/** Whether the rider has blocked one of these, or was blocked by them. */
export function useIsBlocked(...profileIds: readonly (string | undefined)[]): boolean {
  return useBlockedProfilesContext().both.some(({ _id }) => profileIds.includes(_id));
}
