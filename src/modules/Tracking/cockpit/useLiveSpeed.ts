import { useEffect, useState } from 'react';
import { watchPosition } from '@/platform/location';

/** Positions come every second. Without any for so long, nobody knows how fast the rider is. */
const SILENCE_MS = 5_000;
/** In metres per second. A phone that lies still may tell no more positions. */
const WALKING = 2;

/**
 * How fast the rider is at this moment, in metres per second; null when that isn't known, as in a tunnel. The ride's own
 * positions are of no use for it: the next one comes with the next metres, and a rider who stops would never see a 0.
 */
export function useLiveSpeed(): number | null {
  const [speed, setSpeed] = useState<number | null>(null);

  useEffect(() => {
    let silence: ReturnType<typeof setTimeout> | undefined;
    const forget = () => setSpeed((last) => (last !== null && last < WALKING ? 0 : null));
    const end = watchPosition(({ coords }) => {
      clearTimeout(silence);
      silence = setTimeout(forget, SILENCE_MS);
      // iPhones say "not known" by a speed below 0.
      setSpeed(Math.max(0, coords.speed ?? 0));
    }, forget);
    return () => {
      clearTimeout(silence);
      end();
    };
  }, []);

  return speed;
}
