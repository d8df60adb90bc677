import { ThemedBackground } from '@/shared/components/themedContainers';

/** Who belongs to a club. */
export const ClubMemberListScreen = () => <ThemedBackground />;
