export { BikeScreen } from './bike/BikeScreen';
export { GearListScreen } from './lists/GearListScreen';
export { WishlistListScreen } from './lists/WishlistListScreen';
