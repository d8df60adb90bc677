import { isAlreadyGone, isFinalRefusal } from '@/api/command';
import { getSessionRiderId } from '@/api/sessionConnection';
import { configService } from '@/core/config/configService';
import { get, persist } from '@/core/jsonStore';
import { Superseded } from '@/core/sessionEnded';
import { SyncStatus } from '@/model/entities';
import { decodePolyline, encodePolyline } from '@/model/polyline';
import type { CoordinateWindow, FinishedRide, LocationFix, Timing } from '@/model/records';
import { createShortId } from '@/platform/ids';
import { keyValueStore } from '@/platform/keyValueStore';
import { chunk } from '@/shared/utilities/chunk';

/**
 * The ids under which a ride is sent to the server. They are stored on the device, so that a retry, also after a
 * restart, continues where the last upload has stopped and doesn't create a second ride. A ride that has changed since
 * gets new ids: the server may add its windows to those that it has, and draw the route twice.
 */
interface UploadPlan {
  readonly activityId: string;
  /** When the ride started, which identifies it. */
  readonly begun: number | undefined;
  /** When the last stretch of the ride started. */
  readonly last?: number;
  /** The number of positions and the size of the windows. */
  readonly extent: string;
  readonly windows: readonly CoordinateWindow[];
  /**
   * The matched route as an encoded polyline. The map service may match the ride differently the next time, and the
   * windows of a continued upload would not fit together.
   */
  readonly route?: string;
  /** Nothing of the ride was sent yet. Otherwise the server may have all of it, even if no response has arrived. */
  readonly isUnsent?: true;
  /** The server has failed to save the ride, so it is only retried when the rider saves it again. */
  readonly hasFailed?: boolean;
}

/** The positions of one window, sorted. */
interface WindowContent {
  /** As they were recorded. */
  readonly fixes: readonly LocationFix[];
  /** The route, matched to the map's roads. */
  readonly route: readonly LocationFix[];
}

export type PlannedUpload = Awaited<ReturnType<typeof planUpload>>;

/** The storage key of the plan that all riders of this device used to share. */
const SHARED_KEY = 'tracking:upload';
const keyOf = (riderId: string) => `${SHARED_KEY}:${riderId}`;

/** By rider. A copy in memory, in case the device can't store them. */
const plans = new Map<string, UploadPlan>();

async function findPlan(riderId: string): Promise<UploadPlan | undefined> {
  return plans.get(riderId) ?? ((await get(keyOf(riderId))) as UploadPlan | null) ?? undefined;
}

async function savePlan(riderId: string, plan: UploadPlan): Promise<void> {
  plans.set(riderId, plan);
  await persist(keyOf(riderId), plan);
}

/**
 * Creates the plan for a ride's upload, or continues the stored one if the ride is unchanged. Each position is in
 * exactly one window.
 */
export async function planUpload(ride: FinishedRide) {
  const { timings, rawCoordinates } = ride;
  const riderId = getSessionRiderId();
  const stored = await findPlan(riderId);
  const isSameRide = isPlanOf(stored, timings);
  const coordinates = isSameRide && stored?.route ? decodeRoute(stored.route) : ride.coordinates;
  // Right after the start, the configuration may not have its remote values yet.
  const size = isSameRide
    ? Number(stored?.extent.split(',').at(-1))
    : configService.unsafeConfig().DEFAULT_COORDINATE_BATCH_SIZE;
  const extent = [rawCoordinates.length, coordinates.length, size].join();
  const batches = chunk(rawCoordinates, size);

  const { hasFailed, ...plan }: UploadPlan =
    isSameRide && stored?.extent === extent
      ? stored
      : {
          activityId: createShortId(),
          begun: timings[0]?.start,
          last: timings.at(-1)?.start,
          extent,
          windows: batches.map(toWindow),
          route: encodePolyline(coordinates.map(({ coords }) => coords)),
          isUnsent: true,
        };
  await savePlan(riderId, plan);
  const contents = batches.map(
    (fixes, index): WindowContent => ({ fixes, route: nthPart(coordinates, index, batches.length) }),
  );
  return { ...plan, contents };
}

const isPlanOf = (plan: UploadPlan | undefined, timings: readonly Timing[]): boolean =>
  plan !== undefined && plan.begun === timings[0]?.start && plan.last === timings.at(-1)?.start;

/** Whether an upload of exactly this ride was interrupted by the end of the application or a logout. */
export async function isUploadInterrupted({ timings }: Pick<FinishedRide, 'timings'>): Promise<boolean> {
  const plan = await findPlan(getSessionRiderId());
  return timings.length > 0 && isPlanOf(plan, timings) && !plan?.hasFailed;
}

/**
 * Has to be called before anything is sent: the application may end during any request. Returns whether an earlier
 * upload may have reached the server.
 */
export async function startUpload(activityId: string): Promise<boolean> {
  const riderId = getSessionRiderId();
  const plan = plans.get(riderId);
  if (plan?.activityId !== activityId || !plan.isUnsent) return true;
  const { isUnsent, ...sent } = plan;
  await savePlan(riderId, sent);
  return false;
}

/**
 * The server has responded with an error. If it refuses the ride under this id, the next try gets a new one, unless an
 * earlier request may have saved the ride: then there would be two.
 */
export async function handleUploadFailure(
  activityId: string,
  error: unknown,
  mayBeSaved: boolean,
): Promise<void> {
  const riderId = getSessionRiderId();
  const plan = plans.get(riderId);
  if (plan?.activityId !== activityId) return;
  if (mayBeSaved ? isAlreadyGone(error) : isFinalRefusal(error)) await deleteUploadPlan(riderId);
  else await savePlan(riderId, { ...plan, hasFailed: true });
}

const deletionListeners: (() => void)[] = [];
/** Resolves when the plan is deleted. */
export const whenPlanDeleted = () => new Promise<void>((resolve) => deletionListeners.push(resolve));

/**
 * Whether the ride is still to be saved and its rider is signed in: riders may discard or continue a ride while it
 * waits for a connection.
 */
export const isPlanned = (activityId: string): boolean =>
  plans.get(getSessionRiderId())?.activityId === activityId;

export function assertPlanned(activityId: string): void {
  if (!isPlanned(activityId)) throw new Superseded('The ride was discarded or continued');
}

/**
 * Deletes the plan of a ride that was saved or discarded, since it says when the rider was riding, or of one that goes
 * on. Nothing more of the ride is sent then.
 */
export async function deleteUploadPlan(riderId = getSessionRiderId()): Promise<void> {
  plans.delete(riderId);
  for (const notify of deletionListeners.splice(0)) notify();
  await keyValueStore.remove(keyOf(riderId));
}

/** Moves the plan from the shared key to its rider. */
export async function claimUploadPlan(riderId: string): Promise<void> {
  const text = await keyValueStore.get(SHARED_KEY);
  if (text === null) return;
  await keyValueStore.set(keyOf(riderId), text);
  await keyValueStore.remove(SHARED_KEY);
}

/** The parts differ in length by one item at most. */
function nthPart<Item>(items: readonly Item[], index: number, count: number): readonly Item[] {
  const startOf = (part: number) => Math.floor((part * items.length) / count);
  return items.slice(startOf(index), startOf(index + 1));
}

const decodeRoute = (route: string): readonly LocationFix[] =>
  decodePolyline(route).map((coords) => ({ timestamp: Date.now(), coords }));

const toWindow = (fixes: readonly LocationFix[]): CoordinateWindow => ({
  id: createShortId(),
  syncStatus: SyncStatus.PENDING,
  timestamps: { start: fixes[0]?.timestamp ?? 0, end: fixes.at(-1)?.timestamp ?? 0 },
});
