/** The screens for navigation. */
export { Compose } from './compose/Compose';
export { ActivityDetails } from './details/ActivityDetails';
export { ActivityMapView } from './maps/ActivityMapView';
