import { createActivity, updateActivity, uploadCoordinates } from '@/api/activities';
import { isUnconfirmed, markAsUnconfirmed } from '@/api/command';
import { reverseGeocodeCities } from '@/api/geocoding';
import { retryUntilResponse } from '@/api/retries';
import shortId from '@/api/shortId';
import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';
import { LocationSetBy, SyncStatus } from '@/model/entities';
import type {
  Activity,
  ActivityUserContent,
  FinishedRide,
  Location,
  LocationFix,
  Post,
} from '@/model/records';
import { toGeoJsonPoint } from '@/shared/location/places';
import { assertPlanned, handleUploadFailure, type PlannedUpload, startUpload } from './uploadPlan';

interface UploadedRide {
  readonly activity: Activity;
  /** The ride's post, if this upload has created it. */
  readonly post?: Post;
}

/**
 * Uploads a ride with all its positions. It waits for a connection as long as necessary: only a refusal ends it. A
 * retry skips the positions that the server has already.
 */
export async function uploadRide(
  ride: FinishedRide,
  { activityId, windows, contents }: PlannedUpload,
  userContent: ActivityUserContent,
): Promise<UploadedRide> {
  const { coordinates, rawCoordinates, ...rideData } = ride;
  const [firstStretch, lastStretch] = [ride.timings[0], ride.timings.at(-1)];
  const mayBeSaved = await startUpload(activityId);
  const commandIds: string[] = [];

  /** A conflict means that the server has got the same from an earlier upload, if there may have been one. */
  function commandId(mayBeKnown: boolean): string {
    const id = shortId();
    commandIds.push(id);
    if (mayBeKnown) markAsUnconfirmed(id);
    return id;
  }

  async function send<Data>(command: () => Promise<Data>): Promise<Data> {
    try {
      return await retryUntilResponse(async () => {
        assertPlanned(activityId);
        return command();
      });
    } catch (error) {
      if (!(error instanceof SessionEnded)) {
        await handleUploadFailure(activityId, error, commandIds.some(isUnconfirmed));
      }
      throw error;
    }
  }

  const activity: Activity = {
    ...rideData,
    id: activityId,
    coordinates: windows,
    userContent,
    // Without positions, the times are those of the rider's buttons.
    startTime: ride.startTime ?? firstStretch?.start ?? Date.now(),
    endTime: ride.endTime ?? lastStretch?.end ?? Date.now(),
    lowPowerModeEnabled: Boolean(ride.lowPowerModeEnabled),
    location: await findStartLocation(coordinates[0]),
  };

  const { data } = await createActivity(activity, send, commandId(mayBeSaved));
  // Without a list of the windows that it has, the server knows the ride, but maybe not all of it.
  const isKnown = mayBeSaved && !data;
  const syncedIds = new Set(
    data?.coordinates?.filter(({ syncStatus }) => syncStatus === SyncStatus.SYNCED).map(({ id }) => id),
  );
  let post: Post | undefined;
  for (const [index, { fixes, route }] of contents.entries()) {
    const id = windows[index]?.id ?? '';
    if (!syncedIds.has(id)) {
      // The server calls the recorded positions `coordinates`, and the matched route `rawCoordinates`.
      const window = { activityId, id, coordinates: fixes, rawCoordinates: route };
      const response = await uploadCoordinates(window, send, commandId(isKnown));
      post = response.data?.post ?? post;
    }
  }
  // The rider may have changed the text since the earlier upload.
  if (isKnown) await updateActivity({ id: activityId, userContent }, send);
  return { activity, post };
}

/** The place where the ride started. The city is missing when it can't be found or there are no positions. */
async function findStartLocation(first: LocationFix | undefined): Promise<Location> {
  const cities = first && (await reverseGeocodeCities(first.coords).catch(logger.info));
  return {
    // `NaN` becomes `null` in JSON.
    location: toGeoJsonPoint(first?.coords.longitude ?? Number.NaN, first?.coords.latitude ?? Number.NaN),
    bucketId: cities?.[0]?.place_id,
    setBy: LocationSetBy.LOCATION,
  };
}
