import { ThemedBackground } from '@/shared/components/themedContainers';

/** A rider's clubs. */
export const ClubsListScreen = () => <ThemedBackground />;
