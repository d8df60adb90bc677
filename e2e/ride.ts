import type { Page } from 'playwright-core';
import type { Point } from '../server/world/geometry';
import { type RidePoint, route } from '../server/world/rides';

/**
 * A round trip along the roads from the island's main town, as positions of a phone. The same seed gives the same
 * ride.
 */
export const rideAlongRoads = (seed: number, lengthKm: number): readonly RidePoint[] =>
  route(seed, MAIN_TOWN, lengthKm);

const MAIN_TOWN: Point = { latitude: 43.1905, longitude: 14.5655 };

/** Starts recording a ride, from the feed. */
export async function startRide(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Create' }).click();
  await page.getByRole('button', { name: 'Track Ride' }).click();
  await page.getByRole('button', { name: 'Start' }).click();
  await page.getByRole('button', { name: /^ok$/i }).click();
}

/**
 * Moves a page's device along these positions, `pace` times as fast as on the road, with at most `longest` ms between
 * two.
 */
export async function ride(
  page: Page,
  points: readonly RidePoint[],
  { pace = 1, longest = Number.POSITIVE_INFINITY } = {},
): Promise<void> {
  const device = await page.context().newCDPSession(page);
  let last = points[0]?.seconds ?? 0;
  for (const { latitude, longitude, altitude, speed, seconds } of points) {
    await page.waitForTimeout(Math.min(longest, ((seconds - last) * 1000) / pace));
    last = seconds;
    await device.send('Emulation.setGeolocationOverride', {
      latitude,
      longitude,
      altitude,
      speed,
      accuracy: 5,
    });
  }
}
