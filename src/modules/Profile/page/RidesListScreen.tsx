import { ThemedBackground } from '@/shared/components/themedContainers';

/** The rides that a rider has published. */
export const RidesListScreen = () => <ThemedBackground />;
