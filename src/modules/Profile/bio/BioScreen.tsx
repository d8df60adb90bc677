import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useIsMyProfile } from '@/shared/profile/useMyProfile';
import { Bio } from './Bio';
import { EditBio } from './EditBio';

/** Who a rider is; their own bio can be edited. */
export function BioScreen({ route }: NativeStackScreenProps<SignedInParams, 'Bio'>) {
  const { profileId } = route.params;
  return useIsMyProfile(profileId) ? <EditBio /> : <Bio profileId={profileId} />;
}
