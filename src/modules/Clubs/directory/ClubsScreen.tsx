import { ThemedBackground } from '@/shared/components/themedContainers';

/** Where riders find clubs, and their own. */
export const ClubsScreen = () => <ThemedBackground />;
