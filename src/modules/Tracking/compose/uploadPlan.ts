import { getSessionRiderId } from '@/api/sessionConnection';
import { configService } from '@/core/config/configService';
import { get, persist } from '@/core/jsonStore';
import { SyncStatus } from '@/model/entities';
import type { CoordinateWindow, FinishedRide, LocationFix } from '@/model/records';
import { createShortId } from '@/platform/ids';
import { keyValueStore } from '@/platform/keyValueStore';
import { chunk } from '@/shared/utilities/chunk';

/**
 * The ids under which a ride is sent to the server. They are stored on the device, so that a retry, also after a
 * restart, continues where the last upload has stopped and doesn't create a second ride.
 */
interface UploadPlan {
  readonly activityId: string;
  /** When the ride started, which identifies it. */
  readonly begun: number | undefined;
  /** The number of positions and the size of the windows. If the ride has continued since, these have changed. */
  readonly extent: string;
  readonly windows: readonly CoordinateWindow[];
  /** When the last stretch of the ride to save started. `undefined` once the server has refused the ride. */
  readonly last?: number;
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

/** Creates the plan for a ride's upload, or continues the stored one. Each position is in exactly one window. */
export async function planUpload({ timings, rawCoordinates, coordinates }: FinishedRide) {
  const riderId = getSessionRiderId();
  const size = configService.unsafeConfig().DEFAULT_COORDINATE_BATCH_SIZE;
  const batches = chunk(rawCoordinates, size);
  const contents = batches.map(
    (fixes, index): WindowContent => ({ fixes, route: nthPart(coordinates, index, batches.length) }),
  );

  const begun = timings[0]?.start;
  const last = timings.at(-1)?.start;
  const extent = [rawCoordinates.length, coordinates.length, size].join();
  const stored = await findPlan(riderId);
  const existing = stored?.begun === begun ? stored : undefined;
  const plan = {
    activityId: existing?.activityId ?? createShortId(),
    begun,
    extent,
    windows: existing?.extent === extent ? existing.windows : contents.map(({ fixes }) => toWindow(fixes)),
    last,
  };
  await savePlan(riderId, plan);
  return { ...plan, contents };
}

/** Whether an upload of exactly this ride was interrupted by the end of the application or a logout. */
export async function isUploadInterrupted({ timings }: Pick<FinishedRide, 'timings'>): Promise<boolean> {
  const plan = await findPlan(getSessionRiderId());
  const last = timings.at(-1)?.start;
  return last !== undefined && plan?.last === last && plan.begun === timings[0]?.start;
}

/** The server has refused the ride, so it is only retried when the rider saves it again. */
export async function markUploadRefused(): Promise<void> {
  const riderId = getSessionRiderId();
  const plan = await findPlan(riderId);
  if (plan) await savePlan(riderId, { ...plan, last: undefined });
}

const deletionListeners: (() => void)[] = [];
/** Resolves when the plan is deleted. */
export const whenPlanDeleted = () => new Promise<void>((resolve) => deletionListeners.push(resolve));

/**
 * Whether the ride still exists and its rider is signed in: riders may discard a ride while it waits for a connection.
 */
export const isPlanned = (activityId: string): boolean =>
  plans.get(getSessionRiderId())?.activityId === activityId;

/** Deletes the plan of a ride that was saved or discarded, since it says when the rider was riding. */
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

const toWindow = (fixes: readonly LocationFix[]): CoordinateWindow => ({
  id: createShortId(),
  syncStatus: SyncStatus.PENDING,
  timestamps: { start: fixes[0]?.timestamp ?? 0, end: fixes.at(-1)?.timestamp ?? 0 },
});
