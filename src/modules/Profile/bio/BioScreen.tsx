import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { ActivityIndicatorWithMargin } from '@/shared/components/spinners';
import { ThemedBackground } from '@/shared/components/themedContainers';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useProfile } from '@/shared/profile/useProfile';
import { Bio } from './Bio';
import { EditBio } from './EditBio';

/** Who a rider is; their own bio can be edited. */
export function BioScreen({ route }: NativeStackScreenProps<SignedInParams, 'Bio'>) {
  const { profileId } = route.params;
  const { ownedByMe, profile } = useProfile(profileId);
  if (!ownedByMe) return <Bio profileId={profileId} />;
  // A link can come before the profile: who saved then would empty it.
  return profile.initial ? (
    <ThemedBackground>
      <ActivityIndicatorWithMargin />
    </ThemedBackground>
  ) : (
    <EditBio />
  );
}
