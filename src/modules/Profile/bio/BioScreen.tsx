import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { ThemedBackground } from '@/shared/components/themedContainers';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useIsMyProfile, useIsMyProfileLoaded } from '@/shared/profile/useMyProfile';
import { LoadingProfile } from '../LoadingProfile';
import { Bio } from './Bio';
import { EditBio } from './EditBio';

/** A rider's bio. Riders can edit their own. */
export function BioScreen({ route }: NativeStackScreenProps<SignedInParams, 'Bio'>) {
  const { profileId } = route.params;
  return useIsMyProfile(profileId) ? <OwnBio /> : <Bio profileId={profileId} />;
}

/** A link may open this screen before the profile is loaded. Saving an empty form would erase the profile. */
const OwnBio = () =>
  useIsMyProfileLoaded() ? (
    <EditBio />
  ) : (
    <ThemedBackground>
      <LoadingProfile />
    </ThemedBackground>
  );
