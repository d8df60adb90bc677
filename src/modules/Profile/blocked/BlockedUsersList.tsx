import { ThemedBackground } from '@/shared/components/themedContainers';

/** Whom the rider has blocked. */
export const BlockedUsersList = () => <ThemedBackground />;
