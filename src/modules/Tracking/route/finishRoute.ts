import { matchToRoads } from '@/api/mapMatching';
import { configService } from '@/core/config/configService';
import { logger, tags } from '@/core/logger';
import type { LocationFix } from '@/model/records';
import { cleanup } from './cleanup';

type Fixes = readonly LocationFix[];

/** The map service's limit of positions per request. */
const PIECE_SIZE = 100;
/** The number of parallel requests: a long ride needs hundreds. */
const PARALLEL_REQUESTS = 4;
/** The maximum time that the rider has to wait. */
const TIMEOUT_MS = 12_000;

/** The route of a ride, without jitter and matched to the map's roads where possible. */
export async function finishRoute(fixes: Fixes): Promise<Fixes> {
  if (configService.unsafeConfig().MAP_USE_RAW_COORDINATES) return fixes;
  const cleaned = cleanup(fixes);
  const pieces: Fixes[] = [];
  for (let from = 0; from < cleaned.length; from += PIECE_SIZE)
    pieces.push(cleaned.slice(from, from + PIECE_SIZE));

  const timeout = new AbortController();
  const timer = setTimeout(() => timeout.abort(), TIMEOUT_MS);
  // All loops take their pieces from this one iterator.
  const remaining = pieces.entries();
  // Pieces that are not matched in time stay as they were recorded.
  const matchRemaining = async () => {
    for (const [index, piece] of remaining) {
      if (timeout.signal.aborted) return;
      pieces[index] = await fetchSmoothedRoutes(piece, timeout.signal);
    }
  };
  await Promise.all(Array.from({ length: PARALLEL_REQUESTS }, matchRemaining));
  clearTimeout(timer);
  return pieces.flat();
}

async function fetchSmoothedRoutes(piece: Fixes, signal: AbortSignal): Promise<Fixes> {
  if (piece.length < 2) return piece;
  try {
    const matched = await matchToRoads(
      piece.map(({ coords }) => coords),
      signal,
    );
    const timestamp = Date.now();
    return matched.length
      ? matched.map(([longitude, latitude]) => ({ timestamp, coords: { latitude, longitude } }))
      : piece;
  } catch (error) {
    // The error itself is not logged, since its request's address contains the route.
    if (!signal.aborted)
      logger.tag(tags.tracking).error(`A piece of a ride was not matched: ${(error as Error).message}`);
    return piece;
  }
}
