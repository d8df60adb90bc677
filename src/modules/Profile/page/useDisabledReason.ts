/*
 * Checks the reasons in a fixed order, and the first match wins: the viewer's own block, a block
 * by the rider, deletion, then a 404. A rider who blocked the viewer is reported like one who
 * doesn't exist.
 */
import { RequestFailure } from '@/api/http';
import { useBlockedProfilesContext } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { useProfile } from '@/shared/profile/useProfile';
import { DisabledReason } from './Disabled';
import { useProfileError } from './useProfileError';

/** Returns why a rider's profile can't be opened, or `undefined` if it can. */
export function useDisabledReason(profileId: string): DisabledReason | undefined {
  const { profile } = useProfile(profileId);
  const error = useProfileError(profileId);
  const { youBlocked, blockedYou } = useBlockedProfilesContext();
  const includesRider = (riders: typeof youBlocked) => riders.some(({ _id }) => _id === profileId);
  if (includesRider(youBlocked)) return DisabledReason.BLOCKED_BY_ME;
  if (includesRider(blockedYou)) return DisabledReason.NOT_FOUND;
  if (profile.isDeleted) return DisabledReason.DELETED;
  // Other failures, such as a 500 or a lost connection, give no reason and are left to the page to
  // show.
  const isUnknown = error instanceof RequestFailure && error.response?.status === 404;
  return isUnknown ? DisabledReason.NOT_FOUND : undefined;
}
