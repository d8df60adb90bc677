import { ThemedBackground } from '@/shared/components/themedContainers';

/** Who a rider is; their own bio can be edited. */
export const BioScreen = () => <ThemedBackground />;
