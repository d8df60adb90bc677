import { ThemedBackground } from '@/shared/components/themedContainers';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { PastEventsList } from './PastEventsList';

/** The signed-in rider's past events. */
export const PastEvents = () => (
  <ThemedBackground>
    <PastEventsList profileId={useMyProfileId()} />
  </ThemedBackground>
);
