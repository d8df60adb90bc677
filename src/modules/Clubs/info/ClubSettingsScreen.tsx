import { ThemedBackground } from '@/shared/components/themedContainers';

/** Where a club is archived. */
export const ClubSettingsScreen = () => <ThemedBackground />;
