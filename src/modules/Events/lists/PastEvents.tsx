import { ThemedBackground } from '@/shared/components/themedContainers';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { PastEventsList } from './PastEventsList';

/** The signed-in rider's past events. */
export const PastEvents = () => (
  <ThemedBackground>
    <PastEventsList profileId={useMyProfile()._id} />
  </ThemedBackground>
);
