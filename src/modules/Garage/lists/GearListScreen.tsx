import { ThemedBackground } from '@/shared/components/themedContainers';

/** What a rider wears and carries. */
export const GearListScreen = () => <ThemedBackground />;
