/** `src/navigation/screens.ts` loads these screens lazily, all at once. */
export { BioScreen } from './bio/BioScreen';
export { RidingSkillsScreen } from './ridingStyles/RidingSkillsScreen';
export { RidingStylesScreen } from './ridingStyles/RidingStylesScreen';
