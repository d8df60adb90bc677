import { ThemedBackground } from '@/shared/components/themedContainers';

/** The form of gear, owned or wished for. */
export const AddEditGearScreen = () => <ThemedBackground />;
