export { BioScreen } from './bio/BioScreen';
export { RidingSkillsScreen } from './ridingStyles/RidingSkillsScreen';
export { RidingStylesScreen } from './ridingStyles/RidingStylesScreen';
