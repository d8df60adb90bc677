import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { ThemedBackground } from '@/shared/components/themedContainers';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { MyEventsList } from './MyEventsList';
import { PastEventsList } from './PastEventsList';

/** A rider's events: my own with all that is still to come, those of others with where they have been. */
export function EventListScreen({ route }: NativeStackScreenProps<SignedInParams, 'EventList'>) {
  const { _id: me } = useMyProfile();
  const profileId = route.params?.profileId ?? me;
  return (
    <ThemedBackground>
      {profileId === me ? <MyEventsList /> : <PastEventsList profileId={profileId} />}
    </ThemedBackground>
  );
}
