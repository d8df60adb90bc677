import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { ThemedBackground } from '@/shared/components/themedContainers';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useIsMyProfile, useIsMyProfileLoaded } from '@/shared/profile/useMyProfile';
import { AwaitedProfile } from '../AwaitedProfile';
import { Bio } from './Bio';
import { EditBio } from './EditBio';

/** Who a rider is; their own bio can be edited. */
export function BioScreen({ route }: NativeStackScreenProps<SignedInParams, 'Bio'>) {
  const { profileId } = route.params;
  return useIsMyProfile(profileId) ? <OwnBio /> : <Bio profileId={profileId} />;
}

/** A link can come before the profile: who saved then would empty it. */
const OwnBio = () =>
  useIsMyProfileLoaded() ? (
    <EditBio />
  ) : (
    <ThemedBackground>
      <AwaitedProfile />
    </ThemedBackground>
  );
