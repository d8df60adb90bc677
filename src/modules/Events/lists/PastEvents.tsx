import { ThemedBackground } from '@/shared/components/themedContainers';
import { useMyProfile } from '@/shared/profile/useMyProfile';
import { PastEventsList } from './PastEventsList';

/** The events that the rider has been to. */
export const PastEvents = () => (
  <ThemedBackground>
    <PastEventsList profileId={useMyProfile()._id} />
  </ThemedBackground>
);
