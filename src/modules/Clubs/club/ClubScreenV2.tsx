import { ThemedBackground } from '@/shared/components/themedContainers';

/** A club's page. */
export const ClubScreenV2 = () => <ThemedBackground />;
