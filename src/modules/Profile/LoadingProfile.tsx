import { ResponseError } from '@/shared/components/ResponseError';
import { ActivityIndicatorWithMargin } from '@/shared/components/spinners';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { useFetchProfile } from './page/useFetchProfile';
import { useProfileError } from './page/useProfileError';

/** Shown on screens that edit the rider's own profile until it is loaded. */
export function LoadingProfile() {
  const profileId = useMyProfileId();
  const error = useProfileError(profileId);
  const reload = useFetchProfile(profileId);
  return error ? <ResponseError error={error} onReload={reload} /> : <ActivityIndicatorWithMargin />;
}
