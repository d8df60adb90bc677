import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { ThemedBackground } from '@/shared/components/themedContainers';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { MyEventsList } from './MyEventsList';
import { PastEventsList } from './PastEventsList';

/** A rider's events: the upcoming ones for the signed-in rider, the past ones for others. */
export function EventListScreen({ route }: NativeStackScreenProps<SignedInParams, 'EventList'>) {
  const me = useMyProfileId();
  const profileId = route.params?.profileId ?? me;
  return (
    <ThemedBackground>
      {profileId === me ? <MyEventsList /> : <PastEventsList profileId={profileId} />}
    </ThemedBackground>
  );
}
