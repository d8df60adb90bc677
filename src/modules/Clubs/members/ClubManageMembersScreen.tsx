import { ThemedBackground } from '@/shared/components/themedContainers';

/** Where members are promoted, let in and banned. */
export const ClubManageMembersScreen = () => <ThemedBackground />;
