/** `src/navigation/screens.ts` loads these screens lazily, all at once. */
export { Compose } from './compose/Compose';
export { ActivityDetails } from './details/ActivityDetails';
export { ActivityMapView } from './maps/ActivityMapView';
