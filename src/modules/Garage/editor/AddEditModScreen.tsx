import { ThemedBackground } from '@/shared/components/themedContainers';

/** The form of an upgrade or an accessory. */
export const AddEditModScreen = () => <ThemedBackground />;
