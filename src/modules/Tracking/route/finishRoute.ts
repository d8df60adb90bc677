import { matchToRoads } from '@/api/mapMatching';
import { configService } from '@/core/config/configService';
import { logger, tags } from '@/core/logger';
import type { LocationFix } from '@/model/records';
import { cleanup } from './cleanup';

type Fixes = readonly LocationFix[];

/** The map service takes so many positions at a time. */
const CHUNK = 100;

/** The way that was ridden: without jitter, and on the roads where the map knows them. */
export async function finishRoute(fixes: Fixes): Promise<Fixes> {
  if (configService.unsafeConfig().MAP_USE_RAW_COORDINATES) return fixes;
  const cleaned = cleanup(fixes);
  const chunks: Fixes[] = [];
  for (let from = 0; from < cleaned.length; from += CHUNK) chunks.push(cleaned.slice(from, from + CHUNK));
  return (await Promise.all(chunks.map(matchChunk))).flat();
}

/** A piece that cannot be matched stays as it was recorded. */
async function matchChunk(chunk: Fixes): Promise<Fixes> {
  if (chunk.length < 2) return chunk;
  try {
    const way = await matchToRoads(chunk.map(({ coords }) => coords));
    const timestamp = Date.now();
    return way.length
      ? way.map(([longitude, latitude]) => ({ timestamp, coords: { latitude, longitude } }))
      : chunk;
  } catch (error) {
    logger.tag(tags.tracking).error(error);
    return chunk;
  }
}
