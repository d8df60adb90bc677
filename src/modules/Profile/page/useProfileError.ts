import { useState } from 'react';
import { useTimeout } from '@/shared/hooks/useTimeout';
import { useProfile } from '@/shared/profile/useProfile';

/** How long the profile is retried before the rider sees an error. */
const ERROR_DELAY_MS = 5_000;

/** Returns the error of a failed request if the profile is still missing a few seconds after the page opened. */
export function useProfileError(profileId: string): unknown {
  const { profile } = useProfile(profileId);
  const [isDelayOver, setDelayOver] = useState(false);
  useTimeout(() => setDelayOver(true), ERROR_DELAY_MS);
  return isDelayOver && profile.initial ? profile.fetchError : undefined;
}
