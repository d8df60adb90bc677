import { ThemedBackground } from '@/shared/components/themedContainers';

/** What a club is about. */
export const ClubInfoScreen = () => <ThemedBackground />;
