/** Where a ride went. */
export const ActivityMapView = () => null;
