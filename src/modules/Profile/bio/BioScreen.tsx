import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { Bio } from './Bio';

/** Who a rider is; their own bio can be edited. */
export function BioScreen({ route }: NativeStackScreenProps<SignedInParams, 'Bio'>) {
  return <Bio profileId={route.params.profileId} />;
}
