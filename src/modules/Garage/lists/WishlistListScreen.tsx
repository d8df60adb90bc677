import { ThemedBackground } from '@/shared/components/themedContainers';

/** What a rider wishes for. */
export const WishlistListScreen = () => <ThemedBackground />;
