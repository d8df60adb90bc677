/** Solvena, the invented island on which the demonstration community rides. */
export { nearestAddress } from './addresses';
export { distanceKm, type Point } from './geometry';
export { type Place, places } from './places';
export { type RidePoint, route } from './rides';
export { roads } from './roads';
export { demonstrationTown, nearestTown, type Town, towns } from './towns';
