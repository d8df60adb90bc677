import { ResponseError } from '@/shared/components/ResponseError';
import { ActivityIndicatorWithMargin } from '@/shared/components/spinners';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { useFetchProfile } from './page/useFetchProfile';
import { useProfileFailure } from './page/useProfileFailure';

/** Shown on screens that edit the rider's own profile until it is loaded. */
export function LoadingProfile() {
  const { _id } = useMyProfile();
  const failure = useProfileFailure(_id);
  const reload = useFetchProfile(_id);
  return failure ? <ResponseError error={failure} onReload={reload} /> : <ActivityIndicatorWithMargin />;
}
