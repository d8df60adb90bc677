export { AddEditBikeScreen } from './editor/AddEditBikeScreen';
export { AddEditGearScreen } from './editor/AddEditGearScreen';
export { AddEditModScreen } from './editor/AddEditModScreen';
