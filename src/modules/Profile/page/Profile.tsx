import { ThemedBackground } from '@/shared/components/themedContainers';

/** A rider's page. */
export const Profile = () => <ThemedBackground />;
