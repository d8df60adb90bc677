import { useBlockedProfilesContext } from '@/shared/profile/blocked/BlockedProfilesProvider';

/**
 * Returns whether the conversation with a rider is hidden, because the signed-in rider has blocked them. Its messages
 * can't be read then, so they don't count as unread either.
 */
export function useIsRoomHidden(): (partner: string) => boolean {
  const { youBlocked } = useBlockedProfilesContext();
  return (partner) => youBlocked.some(({ _id }) => _id === partner);
}
