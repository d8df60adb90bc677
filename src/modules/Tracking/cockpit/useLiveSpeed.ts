import { useEffect, useState } from 'react';
import { watchPosition } from '@/platform/location';

/** Positions arrive every second. The speed is unknown when there was none for this long. */
const TIMEOUT_MS = 5_000;
/** In metres per second. Below this speed, a phone may not report new positions. */
const WALKING_SPEED = 2;

/**
 * The current speed in metres per second; `null` when it is unknown, as in a tunnel. The ride's recorded positions
 * don't suffice: they only arrive when the bike moves, so the speed would never fall to 0.
 */
export function useLiveSpeed(): number | null {
  const [speed, setSpeed] = useState<number | null>(null);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const expire = () => setSpeed((last) => (last !== null && last < WALKING_SPEED ? 0 : null));
    const stop = watchPosition(({ coords }) => {
      clearTimeout(timer);
      timer = setTimeout(expire, TIMEOUT_MS);
      // iPhones report a negative speed when it is unknown.
      setSpeed(Math.max(0, coords.speed ?? 0));
    }, expire);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, []);

  return speed;
}
