import { matchToRoads } from '@/api/mapMatching';
import { configService } from '@/core/config/configService';
import { logger, tags } from '@/core/logger';
import type { LocationFix } from '@/model/records';
import { cleanup } from './cleanup';

type Fixes = readonly LocationFix[];

/** The map service takes so many positions at a time. */
const CHUNK = 100;
/** So long the rider waits at most. A long ride has hundreds of pieces, and phones ask for a few at a time. */
const PATIENCE_MS = 12_000;

/** The way that was ridden: without jitter, and on the roads where the map knows them. */
export async function finishRoute(fixes: Fixes): Promise<Fixes> {
  if (configService.unsafeConfig().MAP_USE_RAW_COORDINATES) return fixes;
  const cleaned = cleanup(fixes);
  const chunks: Fixes[] = [];
  for (let from = 0; from < cleaned.length; from += CHUNK) chunks.push(cleaned.slice(from, from + CHUNK));
  const end = new Promise<undefined>((done) => setTimeout(done, PATIENCE_MS));
  return (await Promise.all(chunks.map((chunk) => matchChunk(chunk, end)))).flat();
}

/** A piece that cannot be matched until the end stays as it was recorded. */
async function matchChunk(chunk: Fixes, end: Promise<undefined>): Promise<Fixes> {
  if (chunk.length < 2) return chunk;
  try {
    const way = await Promise.race([matchToRoads(chunk.map(({ coords }) => coords)), end]);
    const timestamp = Date.now();
    return way?.length
      ? way.map(([longitude, latitude]) => ({ timestamp, coords: { latitude, longitude } }))
      : chunk;
  } catch (error) {
    // Not the failure itself: the address of its request says where the rider has been.
    logger.tag(tags.tracking).error(`A piece of a ride was not matched: ${(error as Error).message}`);
    return chunk;
  }
}
