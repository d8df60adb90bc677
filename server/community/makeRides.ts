import { ActivityPrivacyMode, LocationSetBy, PostType } from '../../src/model/entities';
import type { RidePostData } from '../../src/model/records';
import type { Services } from '../core/services';
import { type Point, type RidePoint, route } from '../world';
import { encodePolyline } from '../world/polyline';
import type { PostDraft, RideDraft } from './content/posts/post';
import { riders } from './content/riders';
import { idOf } from './ids';
import { findPlace, pointOf } from './locations';
import { write } from './writing';

/** More points than this do not fit into the address of a map picture, nor would they change it. */
const SNAPSHOT_POINTS = 120;

interface Ride {
  readonly id: string;
  readonly ride: RideDraft;
  readonly draft: PostDraft;
  readonly finishedAt: number;
}

/** Rides from the rider's home, or from the place that the post names, along the roads of the island. */
export function recordRide(services: Services, { id, ride, draft, finishedAt }: Ride): RidePostData {
  const start = findPlace(draft.place ?? riders[draft.by].town);
  const points = route(Number.parseInt(id.slice(0, 6), 16), start, ride.km);
  const ridingDuration = (points.at(-1)?.seconds ?? 0) * 1000;
  const startTime = finishedAt - ridingDuration;
  const activityId = idOf('activity', id);
  return {
    type: PostType.Activity,
    activityId,
    userContent: {
      title: ride.title,
      ...write(draft.text),
      hideSpeeds: ride.hideSpeeds ?? false,
      privacyMode: ride.isPrivate ? ActivityPrivacyMode.Private : ActivityPrivacyMode.Public,
    },
    measurements: { ...measure(points, ride.km), ridingDuration, totalDuration: ridingDuration },
    timings: [{ start: startTime, end: finishedAt, end_reason: 'manual' }],
    startTime,
    endTime: finishedAt,
    snapshot: snapshotOf(services.origin, points),
    location: { location: pointOf(points[0] ?? start), bucketId: start.id, setBy: LocationSetBy.LOCATION },
  };
}

function measure(points: readonly RidePoint[], km: number) {
  const speeds = points.map(({ speed }) => speed);
  const altitudes = points.map(({ altitude }) => altitude);
  const climbs = altitudes.map((altitude, index) =>
    Math.max(0, altitude - (altitudes[index - 1] ?? altitude)),
  );
  return {
    avgSpeed: sum(speeds) / speeds.length,
    maxSpeed: Math.max(...speeds),
    distance: km * 1000,
    elevationGain: Math.round(sum(climbs)),
    maxElevation: Math.round(Math.max(...altitudes)),
  };
}

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);

/** The address of a map with the route on it, as a phone makes it at the end of a ride. */
function snapshotOf(origin: string, points: readonly Point[]): string {
  const step = Math.ceil(points.length / SNAPSHOT_POINTS);
  const line = points.filter((_, index) => index % step === 0 || index === points.length - 1);
  const pin = (point?: Point) => `${point?.longitude.toFixed(5)},${point?.latitude.toFixed(5)}`;
  const overlay = [
    `pin-s+7e9935(${pin(line[0])})`,
    `pin-s-embassy+B22524(${pin(line.at(-1))})`,
    `path+e6b839(${encodeURIComponent(encodePolyline(line))})`,
  ].join();
  const map = `${origin}/api.mapbox.com/styles/v1/brumo/dark/static/${overlay}`;
  return `${map}/auto/500x300@2x?access_token=local`;
}
