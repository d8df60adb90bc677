import { ThemedBackground } from '@/shared/components/themedContainers';

/** Lets the rider choose how they ride. */
export const RidingStylesScreen = () => <ThemedBackground />;
