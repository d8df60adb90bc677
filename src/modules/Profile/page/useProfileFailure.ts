import { useState } from 'react';
import { useTimeout } from '@/shared/hooks/useTimeout';
import { useProfile } from '@/shared/profile/useProfile';

/** In milliseconds. Until then a further try may help before the rider has to read of it. */
const PATIENCE_MS = 5_000;

/** Gives why a rider's profile is still not there a few seconds after the page opened, once a request has failed. */
export function useProfileFailure(profileId: string): unknown {
  const { profile } = useProfile(profileId);
  const [isLate, setLate] = useState(false);
  useTimeout(() => setLate(true), PATIENCE_MS);
  return isLate && profile.initial ? profile.fetchError : undefined;
}
