import { ThemedBackground } from '@/shared/components/themedContainers';

/** Lets the rider choose what they can do. */
export const RidingSkillsScreen = () => <ThemedBackground />;
