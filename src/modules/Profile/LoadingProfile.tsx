import { ResponseError } from '@/shared/components/ResponseError';
import { ActivityIndicatorWithMargin } from '@/shared/components/spinners';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { useFetchProfile } from './page/useFetchProfile';
import { useProfileFailure } from './page/useProfileFailure';

/** Shown on screens that edit the rider's own profile until it is loaded. */
export function LoadingProfile() {
  const profileId = useMyProfileId();
  const failure = useProfileFailure(profileId);
  const reload = useFetchProfile(profileId);
  return failure ? <ResponseError error={failure} onReload={reload} /> : <ActivityIndicatorWithMargin />;
}
