import { ThemedBackground } from '@/shared/components/themedContainers';

/** One bike. */
export const BikeScreen = () => <ThemedBackground />;
