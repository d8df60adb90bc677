export { BikeScreen } from './bike/BikeScreen';
export { GearListScreen, WishlistListScreen } from './lists/GearListScreen';
