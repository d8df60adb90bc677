import { useEffect, useState } from 'react';
import { watchPosition } from '@/platform/location';

/** Positions arrive every second. The speed is unknown when there was none for this long. */
const SILENCE_MS = 5_000;
/** In metres per second. Below this speed, a phone may not report new positions. */
const WALKING = 2;

/**
 * The current speed in metres per second; `null` when it is unknown, as in a tunnel. The ride's recorded positions
 * don't suffice: they only arrive when the bike moves, so the speed would never fall to 0.
 */
export function useLiveSpeed(): number | null {
  const [speed, setSpeed] = useState<number | null>(null);

  useEffect(() => {
    let silence: ReturnType<typeof setTimeout> | undefined;
    const forget = () => setSpeed((last) => (last !== null && last < WALKING ? 0 : null));
    const stop = watchPosition(({ coords }) => {
      clearTimeout(silence);
      silence = setTimeout(forget, SILENCE_MS);
      // iPhones report a negative speed when it is unknown.
      setSpeed(Math.max(0, coords.speed ?? 0));
    }, forget);
    return () => {
      clearTimeout(silence);
      stop();
    };
  }, []);

  return speed;
}
