/** `src/navigation/screens.ts` loads these screens lazily, all at once. */
export { BikeScreen } from './bike/BikeScreen';
export { GearListScreen, WishlistListScreen } from './lists/GearListScreen';
