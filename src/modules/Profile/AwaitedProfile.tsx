import { ResponseError } from '@/shared/components/ResponseError';
import { ActivityIndicatorWithMargin } from '@/shared/components/spinners';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { useFetchProfile } from './page/useFetchProfile';
import { useProfileFailure } from './page/useProfileFailure';

/** Stands where riders change something of themselves, until their profile is there. */
export function AwaitedProfile() {
  const { _id } = useMyProfile();
  const failure = useProfileFailure(_id);
  const reload = useFetchProfile(_id);
  return failure ? <ResponseError error={failure} onReload={reload} /> : <ActivityIndicatorWithMargin />;
}
