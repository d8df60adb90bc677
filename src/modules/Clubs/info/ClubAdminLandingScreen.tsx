import { ThemedBackground } from '@/shared/components/themedContainers';

/** What those who run a club can do. */
export const ClubAdminLandingScreen = () => <ThemedBackground />;
