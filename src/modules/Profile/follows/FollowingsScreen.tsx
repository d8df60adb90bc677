import { ThemedBackground } from '@/shared/components/themedContainers';

/** Whom a rider follows. */
export const FollowingsScreen = () => <ThemedBackground />;
