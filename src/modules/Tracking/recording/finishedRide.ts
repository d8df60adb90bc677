/*
 * Turns a recorded ride into the record that is saved or discarded. The raw positions are matched
 * to roads while the facts about the device are gathered in parallel. The matched route then gives
 * the picture, whereas the figures are computed from the raw positions and timings.
 */
import { logger, tags } from '@/core/logger';
import type { FinishedRide } from '@/model/records';
import { getDeviceId } from '@/platform/deviceId';
import { deviceInfo } from '@/platform/deviceInfo';
import { isLowPowerMode } from '@/platform/lowPowerMode';
import { getCurrentLocationPermission } from '@/shared/permissions';
import { finishRoute } from '../route/finishRoute';
import { getDuration, getMetrics } from '../route/metrics';
import { genStaticImage } from '../route/staticImage';
import type { Ride } from './ride';

/** The ride that the rider saves or discards, with its route matched to the map's roads and its figures. */
export async function buildFinishedRide({ fixes, timings }: Ride): Promise<FinishedRide> {
  // A separate array, so that later changes to the ride's list don't reach the finished ride.
  const rawCoordinates = [...fixes];
  // Both are undefined without positions, and the total duration is then 0. Otherwise it includes
  // the pauses.
  const [startTime, endTime] = [rawCoordinates[0]?.timestamp, rawCoordinates.at(-1)?.timestamp];
  const [coordinates, deviceId, lowPowerModeEnabled, permission] = await Promise.all([
    finishRoute(rawCoordinates),
    getDeviceId(),
    isLowPowerMode(),
    getCurrentLocationPermission().catch((error) => {
      // An unknown permission must not cost the rider the ride, so this failure is logged and
      // becomes null. A rejection of one of the other calls rejects the whole.
      logger.tag(tags.tracking).error(error);
      return null;
    }),
  ]);
  return {
    startTime,
    endTime,
    coordinates,
    rawCoordinates,
    snapshot: genStaticImage(coordinates),
    timings,
    measurements: {
      ...getMetrics(rawCoordinates, timings),
      ridingDuration: getDuration(timings),
      totalDuration: (endTime ?? 0) - (startTime ?? 0),
    },
    lowPowerModeEnabled,
    metadata: { deviceId, ...deviceInfo, permission },
  };
}
