import { ThemedBackground } from '@/shared/components/themedContainers';

/** Where riders are invited into a club. */
export const ClubInviteScreen = () => <ThemedBackground />;
