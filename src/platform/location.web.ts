import { metresBetween } from '@/model/distance';
import type { Coordinates, LocationFix } from '@/model/records';
import { isNear, toDemoIsland } from './demoIsland';
import { PlatformFailure } from './failure';
import type * as Location from './location';

/** By default browsers wait for ever. */
const TIMEOUT_MS = 15_000;

let activeWatches = 0;
/**
 * How old a position may be. Browsers report one only when it changes: while it is being watched, the last one is
 * right, however old, and no other comes as long as the device stands still.
 */
const getMaximumAge = () => (activeWatches > 0 ? Number.POSITIVE_INFINITY : 0);
/** If nothing changed for this long, the device stands still. */
const STANDSTILL_MS = 5_000;

export const getPosition: typeof Location.getPosition = async () => {
  // Without this check the browser would ask for the permission here. As on phones, only `permissions` does
  // that.
  if ((await navigator.permissions.query({ name: 'geolocation' })).state !== 'granted') throw refused();
  return new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      (position) => resolve(readFix(position).coords),
      (error) => reject(toFailure(error)),
      { timeout: TIMEOUT_MS, maximumAge: getMaximumAge() },
    );
  });
};

export const watchPosition: typeof Location.watchPosition = (listener, onError) => {
  let last: LocationFix | undefined;
  let id: number;
  const watch = () => {
    id = navigator.geolocation.watchPosition(
      (position) => {
        last = withMotion(readFix(position), last);
        listener(last);
      },
      (error) => onError(toFailure(error)),
      { enableHighAccuracy: true, maximumAge: getMaximumAge() },
    );
  };
  watch();
  activeWatches += 1;
  // Browsers end the watch when the permission is revoked. As on phones, it continues when the permission is
  // granted again.
  const controller = new AbortController();
  void navigator.permissions.query({ name: 'geolocation' }).then((permission) => {
    const restart = () => {
      navigator.geolocation.clearWatch(id);
      if (permission.state === 'granted') watch();
      else onError(refused());
    };
    permission.addEventListener('change', restart, { signal: controller.signal });
  });
  return () => {
    controller.abort();
    activeWatches -= 1;
    navigator.geolocation.clearWatch(id);
  };
};

/** The first position, or the first one after a jump. The demo map's positions are relative to it. */
let start: Coordinates | undefined;

/** Copies the fields: those of the browser's object are lost when it is spread or serialised. */
function readFix({ coords, timestamp }: GeolocationPosition) {
  const { latitude, longitude, altitude, accuracy, altitudeAccuracy, heading, speed } = coords;
  const fix = { latitude, longitude, altitude, accuracy, altitudeAccuracy, heading, speed };
  if (!start || !isNear(fix, start)) start = fix;
  return { coords: toDemoIsland(fix, start), timestamp };
}

/** Computers report neither speed nor heading, so both are derived from the last position. */
function withMotion(fix: ReturnType<typeof readFix>, last: LocationFix | undefined): LocationFix {
  if (!last) {
    const isStandingStill = Date.now() - fix.timestamp > STANDSTILL_MS;
    return isStandingStill ? { ...fix, coords: { ...fix.coords, speed: 0 } } : fix;
  }
  const seconds = (fix.timestamp - last.timestamp) / 1_000;
  if (seconds <= 0) return fix;
  const [from, to] = [last.coords, fix.coords];
  const north = to.latitude - from.latitude;
  const east = (to.longitude - from.longitude) * Math.cos((to.latitude * Math.PI) / 180);
  const heading = (360 + (Math.atan2(east, north) * 180) / Math.PI) % 360;
  return {
    ...fix,
    coords: { ...to, speed: to.speed ?? metresBetween(from, to) / seconds, heading: to.heading ?? heading },
  };
}

function toFailure(error: GeolocationPositionError): Location.PositionFailure {
  return error.code === error.PERMISSION_DENIED
    ? refused()
    : new PlatformFailure('noFix', 'The browser could not find the position.');
}

const refused = () => new PlatformFailure('refused', 'The page may not use the position.');
