import { currentRider } from '@/api/sessionConnection';
import { configService } from '@/core/config/configService';
import { get, persist } from '@/core/jsonStore';
import { SyncStatus } from '@/model/entities';
import type { CoordinateWindow, FinishedRide, LocationFix } from '@/model/records';
import { createShortId } from '@/platform/ids';
import { keyValueStore } from '@/platform/keyValueStore';

/**
 * Under which names a ride goes to the server. They are kept on the device: whoever saves the ride again, after a failure or
 * the end of the application, goes on where the last try has stopped, and no second ride comes of it.
 */
interface UploadPlan {
  readonly activityId: string;
  /** When the ride began, by which it is known again. */
  readonly begun: number | undefined;
  /** How much there was of it, and in windows of which size. The rider may have gone on since. */
  readonly extent: string;
  readonly windows: readonly CoordinateWindow[];
  /** When the last stretch began of the ride that is to be saved. Nothing once the server has refused it. */
  readonly last?: number;
}

/** The positions of one window, in their order. */
interface WindowContent {
  /** As they were recorded. */
  readonly fixes: readonly LocationFix[];
  /** The way on the map's roads. */
  readonly route: readonly LocationFix[];
}

export type PlannedUpload = Awaited<ReturnType<typeof planUpload>>;

/** Where the plan of all riders was kept before each had their own. */
const SHARED_KEY = 'tracking:upload';
const keyOf = (riderId: string) => `${SHARED_KEY}:${riderId}`;

/** By rider. For when the device can't keep them. */
const plans = new Map<string, UploadPlan>();

async function findPlan(riderId: string): Promise<UploadPlan | undefined> {
  return plans.get(riderId) ?? ((await get(keyOf(riderId))) as UploadPlan | null) ?? undefined;
}

async function keepPlan(riderId: string, plan: UploadPlan): Promise<void> {
  plans.set(riderId, plan);
  await persist(keyOf(riderId), plan);
}

/** Divides a ride into windows: each of its positions is in exactly one. */
export async function planUpload({ timings, rawCoordinates, coordinates }: FinishedRide) {
  const riderId = currentRider();
  const size = configService.unsafeConfig().DEFAULT_COORDINATE_BATCH_SIZE;
  const count = Math.ceil(rawCoordinates.length / size);
  const contents = Array.from(
    { length: count },
    (_, index): WindowContent => ({
      fixes: rawCoordinates.slice(index * size, (index + 1) * size),
      route: nthPart(coordinates, index, count),
    }),
  );

  const begun = timings[0]?.start;
  const last = timings.at(-1)?.start;
  const extent = [rawCoordinates.length, coordinates.length, size].join();
  const latest = await findPlan(riderId);
  const known = latest?.begun === begun ? latest : undefined;
  const plan = {
    activityId: known?.activityId ?? createShortId(),
    begun,
    extent,
    windows: known?.extent === extent ? known.windows : contents.map(({ fixes }) => toWindow(fixes)),
    last,
  };
  await keepPlan(riderId, plan);
  return { ...plan, contents };
}

/** Whether an upload of just this ride was begun, and interrupted by the end of the application or a logout. */
export async function isUploadLeft({ timings }: Pick<FinishedRide, 'timings'>): Promise<boolean> {
  const plan = await findPlan(currentRider());
  const last = timings.at(-1)?.start;
  return last !== undefined && plan?.last === last && plan.begun === timings[0]?.start;
}

/** The server has refused the ride: the rider decides when it is tried again. */
export async function stopUpload(): Promise<void> {
  const riderId = currentRider();
  const plan = await findPlan(riderId);
  if (plan) await keepPlan(riderId, { ...plan, last: undefined });
}

/** What waits for the end of the plan. */
const waiting: (() => void)[] = [];
export const whenForgotten = () => new Promise<void>((done) => waiting.push(done));

/** Whether the ride is still there, and its rider: they may throw it away while it waits for a connection. */
export const isPlanned = (activityId: string): boolean =>
  plans.get(currentRider())?.activityId === activityId;

/** The ride was saved or thrown away: when and how long somebody rode does not stay on the device. */
export async function forgetUploadPlan(riderId = currentRider()): Promise<void> {
  plans.delete(riderId);
  for (const end of waiting.splice(0)) end();
  await keyValueStore.remove(keyOf(riderId));
}

/** Gives a rider the plan from before each had their own. */
export async function claimUploadPlan(riderId: string): Promise<void> {
  const text = await keyValueStore.get(SHARED_KEY);
  if (text === null) return;
  await keyValueStore.set(keyOf(riderId), text);
  await keyValueStore.remove(SHARED_KEY);
}

/** The parts are as long as each other, but for one position. */
function nthPart<Item>(items: readonly Item[], index: number, count: number): readonly Item[] {
  const startOf = (part: number) => Math.floor((part * items.length) / count);
  return items.slice(startOf(index), startOf(index + 1));
}

const toWindow = (fixes: readonly LocationFix[]): CoordinateWindow => ({
  id: createShortId(),
  syncStatus: SyncStatus.PENDING,
  timestamps: { start: fixes[0]?.timestamp ?? 0, end: fixes.at(-1)?.timestamp ?? 0 },
});
