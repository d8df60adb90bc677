import type { Bike } from '@/model/records';

/** Adds a bike, or replaces the one with the same `clientId` where it stands. */
export const putBike = (bikes: readonly Bike[], bike: Bike): readonly Bike[] =>
  bikes.some(({ clientId }) => clientId === bike.clientId)
    ? bikes.map((other) => (other.clientId === bike.clientId ? bike : other))
    : [...bikes, bike];
