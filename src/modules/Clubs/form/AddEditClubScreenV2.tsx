import { ThemedBackground } from '@/shared/components/themedContainers';

/** The form of a club. */
export const AddEditClubScreenV2 = () => <ThemedBackground />;
