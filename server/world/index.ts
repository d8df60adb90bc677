/** Solvena, the invented island on which the demonstration community rides. */
export { type Address, nearestAddress } from './addresses';
export { distanceKm, type Point } from './geometry';
export { type Place, type PlaceKind, places } from './places';
export { type RidePoint, route } from './rides';
export { type Road, type RoadClass, type RoadPoint, roads } from './roads';
export { demonstrationTown, nearestTown, type Province, type Town, towns } from './towns';
