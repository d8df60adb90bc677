import { ThemedBackground } from '@/shared/components/themedContainers';

/** The form of a bike. */
export const AddEditBikeScreen = () => <ThemedBackground />;
