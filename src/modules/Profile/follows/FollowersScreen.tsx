import { ThemedBackground } from '@/shared/components/themedContainers';

/** Who follows a rider. */
export const FollowersScreen = () => <ThemedBackground />;
