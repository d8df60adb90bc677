import { ActivityPrivacyMode, LocationSetBy, PostType } from '../../src/model/entities';
import { decodePolyline, encodePolyline } from '../../src/model/polyline';
import type { LocationFix, RidePostData } from '../../src/model/records';
import type { Services } from '../core/services';
import { windowKey } from '../core/tables';
import type { PostDraft, RideDraft } from './content/posts/post';
import { riders } from './content/riders';
import { idOf, riderId } from './ids';
import { findPlace, pointOf } from './locations';
import recordings from './rides.json';
import { withMentions } from './writing';

/**
 * The route is simplified to this many points: more don't fit into the URL of a map picture, and would not be
 * visible.
 */
const SNAPSHOT_POINTS = 120;

interface Ride {
  readonly id: string;
  readonly ride: RideDraft;
  readonly draft: PostDraft;
  readonly finishedAt: number;
}

/** Rides start at the rider's home, or at the place that the post names. */
export const startOfRide = ({ by, place }: PostDraft) => findPlace(place ?? riders[by].town);

/** Stores the positions of a ride, and returns the data of its post. */
export function recordRide(services: Services, { id, ride, draft, finishedAt }: Ride): RidePostData {
  const recording = (recordings as Readonly<Record<string, (typeof recordings)[keyof typeof recordings]>>)[
    ride.title
  ];
  if (!recording) throw new Error(`${ride.title} is not recorded: run drawRides.ts`);
  const { line, altitudes, seconds, measurements } = recording;
  const points = decodePolyline(line);
  const ridingDuration = (seconds.at(-1) ?? 0) * 1000;
  const startTime = finishedAt - ridingDuration;
  const activityId = idOf('activity', id);
  const start = startOfRide(draft);
  const fixes = points.map(
    (point, index): LocationFix => ({
      coords: { ...point, altitude: altitudes[index] },
      timestamp: startTime + (seconds[index] ?? 0) * 1000,
    }),
  );
  const data: RidePostData = {
    type: PostType.Activity,
    activityId,
    userContent: {
      title: ride.title,
      ...withMentions(draft.text),
      hideSpeeds: ride.hideSpeeds ?? false,
      privacyMode: ride.isPrivate ? ActivityPrivacyMode.Private : ActivityPrivacyMode.Public,
    },
    measurements: { ...measurements, ridingDuration, totalDuration: ridingDuration },
    timings: [{ start: startTime, end: finishedAt, end_reason: 'manual' }],
    startTime,
    endTime: finishedAt,
    snapshot: snapshotOf(services.origin, points),
    location: { location: pointOf(start), bucketId: start.id, setBy: LocationSetBy.LOCATION },
  };
  const { rides, rideWindows } = services.tables;
  rides.put(activityId, { owner: riderId(draft.by), data, windows: ['all'] });
  rideWindows.put(windowKey(activityId, 'all'), { fixes, route: fixes });
  return data;
}

/** The URL of a static map with the route, as the application creates it at the end of a ride. */
function snapshotOf(origin: string, points: ReturnType<typeof decodePolyline>): string {
  const step = Math.ceil(points.length / SNAPSHOT_POINTS);
  const line = points.filter((_, index) => index % step === 0 || index === points.length - 1);
  const pin = (point?: (typeof points)[number]) =>
    `${point?.longitude.toFixed(5)},${point?.latitude.toFixed(5)}`;
  const overlay = [
    `pin-s+7e9935(${pin(line[0])})`,
    `pin-s-embassy+B22524(${pin(line.at(-1))})`,
    `path+e6b839(${encodeURIComponent(encodePolyline(line))})`,
  ].join();
  const map = `${origin}/api.mapbox.com/styles/v1/brumo/dark/static/${overlay}`;
  return `${map}/auto/500x300@2x?access_token=local`;
}
