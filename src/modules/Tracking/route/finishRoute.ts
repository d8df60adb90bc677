import { matchToRoads } from '@/api/mapMatching';
import { configService } from '@/core/config/configService';
import { logger, tags } from '@/core/logger';
import type { LocationFix } from '@/model/records';
import { cleanup } from './cleanup';

type Fixes = readonly LocationFix[];

/** The map service takes so many positions at a time. */
const CHUNK = 100;
/** So many pieces are matched at once: a long ride has hundreds. */
const AT_ONCE = 4;
/** So long the rider waits at most. */
const PATIENCE_MS = 12_000;

/** The way that was ridden: without jitter, and on the roads where the map knows them. */
export async function finishRoute(fixes: Fixes): Promise<Fixes> {
  if (configService.unsafeConfig().MAP_USE_RAW_COORDINATES) return fixes;
  const cleaned = cleanup(fixes);
  const pieces: Fixes[] = [];
  for (let from = 0; from < cleaned.length; from += CHUNK) pieces.push(cleaned.slice(from, from + CHUNK));

  const patience = new AbortController();
  const end = setTimeout(() => patience.abort(), PATIENCE_MS);
  const waiting = pieces.entries();
  // What cannot be matched until the end stays as it was recorded.
  const matchNext = async () => {
    for (const [index, piece] of waiting) {
      if (patience.signal.aborted) return;
      pieces[index] = await matchPiece(piece, patience.signal);
    }
  };
  await Promise.all(Array.from({ length: AT_ONCE }, matchNext));
  clearTimeout(end);
  return pieces.flat();
}

async function matchPiece(piece: Fixes, signal: AbortSignal): Promise<Fixes> {
  if (piece.length < 2) return piece;
  try {
    const way = await matchToRoads(
      piece.map(({ coords }) => coords),
      signal,
    );
    const timestamp = Date.now();
    return way.length
      ? way.map(([longitude, latitude]) => ({ timestamp, coords: { latitude, longitude } }))
      : piece;
  } catch (error) {
    // Not the failure itself: the address of its request says where the rider has been.
    if (!signal.aborted)
      logger.tag(tags.tracking).error(`A piece of a ride was not matched: ${(error as Error).message}`);
    return piece;
  }
}
