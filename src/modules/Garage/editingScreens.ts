/** `src/navigation/screens.ts` loads these screens lazily, all at once. */
export { AddEditBikeScreen } from './editor/AddEditBikeScreen';
export { AddEditGearScreen } from './editor/AddEditGearScreen';
export { AddEditModScreen } from './editor/AddEditModScreen';
