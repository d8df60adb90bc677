import type { Coordinates } from '@/model/records';
import { PlatformFailure } from './failure';
import { isNear, toLocalLand } from './localLand';
import type * as Location from './location';

/** Browsers wait for ever where nothing can tell the position. */
const TIMEOUT_MS = 15_000;

export const getPosition: typeof Location.getPosition = async () => {
  // A browser would ask the rider now. As on phones, only `permissions` does that.
  if ((await navigator.permissions.query({ name: 'geolocation' })).state !== 'granted') throw refused();
  return new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      (position) => resolve(read(position).coords),
      (error) => reject(explain(error)),
      { timeout: TIMEOUT_MS },
    );
  });
};

export const watchPosition: typeof Location.watchPosition = (listener, onFailure) => {
  const id = navigator.geolocation.watchPosition(
    (position) => listener(read(position)),
    (error) => onFailure(explain(error)),
    { enableHighAccuracy: true },
  );
  return () => navigator.geolocation.clearWatch(id);
};

/** Where the browser was first seen, and again after a long way. */
let start: Coordinates | undefined;

/** A browser's own record shows its fields to nobody who copies or stores it. */
function read({ coords, timestamp }: GeolocationPosition) {
  const { latitude, longitude, altitude, accuracy, altitudeAccuracy, heading, speed } = coords;
  const fix = { latitude, longitude, altitude, accuracy, altitudeAccuracy, heading, speed };
  if (!start || !isNear(fix, start)) start = fix;
  return { coords: toLocalLand(fix, start), timestamp };
}

function explain(error: GeolocationPositionError): Location.PositionFailure {
  return error.code === error.PERMISSION_DENIED
    ? refused()
    : new PlatformFailure('noFix', 'The browser could not find the position.');
}

const refused = () => new PlatformFailure('refused', 'The page may not use the position.');
