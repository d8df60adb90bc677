import { useState } from 'react';
import { networkState } from '@/platform/networkState';
import { useTimeout } from '@/shared/hooks/useTimeout';
import { useBlockedProfilesContext } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { useProfile } from '@/shared/profile/useProfile';
import { DisabledReason } from './Disabled';

/** After so many milliseconds without an answer, though there is a connection, a rider counts as unknown. */
const PATIENCE_MS = 5_000;

/** Gives why the pages about a rider are closed, if they are. */
export function useDisabledReason(profileId: string): DisabledReason | undefined {
  const { profile } = useProfile(profileId);
  const [isLate, setLate] = useState(false);
  useTimeout(() => void networkState.fetch().then(setLate), PATIENCE_MS);

  const { youBlocked, blockedYou } = useBlockedProfilesContext();
  const isAmong = (riders: typeof youBlocked) => riders.some(({ _id }) => _id === profileId);
  if (isAmong(youBlocked)) return DisabledReason.BLOCKED_BY_ME;
  if (isAmong(blockedYou)) return DisabledReason.NOT_FOUND;
  if (profile.isDeleted) return DisabledReason.DELETED;
  return isLate && !profile._id ? DisabledReason.NOT_FOUND : undefined;
}
