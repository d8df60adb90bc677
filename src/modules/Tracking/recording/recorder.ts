import { getSessionRiderId } from '@/api/sessionConnection';
import { Analytics, Prefixes } from '@/core/analytics';
import { logger, tags } from '@/core/logger';
import type { LocationFix } from '@/model/records';
import { appState } from '@/platform/appState';
import { backgroundLocation, type Obstacle } from '@/platform/backgroundLocation';
import { createListeners } from '@/platform/listeners';
import { takeOver } from '@/platform/otherTabs';
import { deleteUploadPlan } from '../compose/uploadPlan';
import { getDuration } from '../route/metrics';
import { isRecording, TrackingStatus } from '../trackingSlice';
import { describeEnd, describeRide } from './describeRide';
import {
  addEntry,
  applyAutoPause,
  getAutoPauseTime,
  getTime,
  insertEntry,
  newRide,
  type Ride,
  type RideEntry,
  replay,
} from './ride';
import { MAX_DELAY, resetRideTime, rideTime, withRideTime } from './rideClock';
import { RideJournals } from './rideJournals';

/**
 * Records rides. It works without a screen: positions also arrive in the background, or when the system has started the
 * application only to deliver them. Every event is written to the journal first, so that nothing is lost when the
 * application ends.
 */
export class Recorder {
  private readonly journals = new RideJournals();
  /** The journal of the rider who is signed in, or was last. */
  private journal = this.journals.unclaimed;
  /** The content of the journal and the ride that results from it; `undefined` until it was read. */
  private content: { readonly entries: RideEntry[]; ride: Ride } | undefined;
  /** The ride as riders see it: it may have paused by itself since the last entry. */
  private ride = newRide();
  /** The signed-in rider. */
  private riderId: string | undefined;
  private isUpdating = false;
  /** Why positions may be missing now. */
  private obstacle: Obstacle | undefined;
  private readonly listeners = createListeners();
  private queue: Promise<void> = Promise.resolve();
  /** When to check next whether the bike has stopped. */
  private nextCheckAt = 0;
  private isAwaitingPositions = false;
  /** The start of the latest automatic pause that was reported to analytics. */
  private reportedUntil = 0;

  constructor() {
    backgroundLocation.onPositions((fixes) => this.receive(fixes).catch(logError));
    backgroundLocation.onObstacle((obstacle) => this.setObstacle(obstacle));
    appState.subscribe((state) => {
      if (state === 'active') this.enqueue(() => this.handleForeground()).catch(logError);
    });
  }

  readonly getRide = (): Ride => this.ride;

  readonly getObstacle = (): Obstacle | undefined => this.obstacle;

  /** Calls the listener after each change of the ride or the obstacle. Returns the unsubscribe function. */
  readonly subscribe = this.listeners.subscribe;

  /** Restores the ride that was being recorded when the application ended, and continues recording. */
  readonly restore = (riderId: string): Promise<void> => {
    // After a failure to read the journal, the ride stays there. It is read again later.
    return this.enqueue(() => this.resume(riderId)).catch(logError);
  };

  /** Starts or resumes a ride. The rider has granted the permissions by then. */
  readonly start = (): Promise<void> => {
    return this.enqueue(async () => {
      const riderId = getSessionRiderId();
      if (!riderId) throw new Error('Nobody is signed in to ride');
      // In browsers, the ride of an earlier run may not be restored yet.
      if (this.riderId === riderId) await this.openJournal();
      else await this.resume(riderId);
      // The first positions may arrive before `startUpdates` resolves.
      const started = rideTime();
      await this.startUpdates();
      await this.record({ started });
      // The ride may be waiting for a connection to be saved. It is saved when it is complete.
      await deleteUploadPlan(riderId).catch(logError);
    });
  };

  readonly pause = (): Promise<void> => {
    return this.enqueue(async () => {
      await this.pauseIfRecording();
      await this.pauseUpdates();
    });
  };

  /** Stops recording. The ride is kept until it is saved or discarded. */
  readonly finish = (): Promise<void> => {
    return this.enqueue(async () => {
      await this.pauseIfRecording();
      await this.stopUpdates();
    });
  };

  /** Deletes the ride: it was saved, cancelled or discarded, or its rider's account was deleted. */
  readonly clear = (riderId = getSessionRiderId()): Promise<void> => {
    return this.enqueue(async () => {
      await this.stopUpdates();
      this.switchJournal(riderId);
      await this.openJournal().catch(logError);
      await this.deleteRide();
    });
  };

  /** Pauses the ride when its rider signs out, and keeps it for their return. */
  readonly signOut = (riderId: string): Promise<void> => {
    return this.enqueue(async () => {
      this.riderId = undefined;
      await this.stopUpdates();
      // In browsers, their ride may not be restored yet.
      this.switchJournal(riderId);
      await this.pauseIfRecording();
      this.closeJournal();
    }).catch(logError);
  };

  /** A queue: each task starts when the one before has finished changing the ride. */
  private enqueue(work: () => Promise<void>): Promise<void> {
    const result = this.queue.then(work);
    this.queue = result.catch(() => {});
    return result;
  }

  private switchJournal(riderId: string): void {
    const journal = this.journals.of(riderId);
    if (journal === this.journal) return;
    this.closeJournal();
    this.journal = journal;
  }

  /** Reads the journal, unless that has happened already or nobody has signed in yet. */
  private async openJournal(): Promise<void> {
    const { riderId } = this.journal;
    if (this.content || !riderId) return;
    await takeOver('ride', () => void this.enqueue(() => this.releaseRide()).catch(logError));
    await this.journals.claim(riderId);
    const entries: RideEntry[] = [];
    this.reportedUntil = 0;
    for (const entry of await this.journal.read()) {
      if ('counted' in entry) this.reportedUntil = entry.counted;
      else insertEntry(entries, entry);
    }
    this.content = { entries, ride: replay(entries) };
    this.checkAutoPause();
  }

  private closeJournal(): void {
    this.content = undefined;
    resetRideTime();
    this.setRide(newRide());
  }

  /** Called when another tab of the browser takes over the ride. */
  private async releaseRide(): Promise<void> {
    this.closeJournal();
    await this.stopUpdates();
  }

  private async resume(riderId: string): Promise<void> {
    this.riderId = riderId;
    this.switchJournal(riderId);
    await this.openJournal();
    if (!isRecording(this.ride.status)) return this.stopUpdates();
    await this.startUpdates();
    this.updateNotification();
  }

  private async handleForeground(): Promise<void> {
    this.checkAutoPause();
    const { riderId, content, isUpdating, ride } = this;
    // Another tab of the browser may have taken over the ride, or Android has refused to start location updates in the
    // background.
    if (riderId && !(content && isUpdating === isRecording(ride.status))) await this.resume(riderId);
  }

  private async startUpdates(): Promise<void> {
    const wasUpdating = this.isUpdating;
    this.isUpdating = true;
    try {
      const notification = describeRide({ ...this.ride, status: TrackingStatus.TRACKING }, this.obstacle);
      await backgroundLocation.start(notification, describeEnd());
    } catch (error) {
      this.isUpdating = wasUpdating;
      throw error;
    }
  }

  /** A failure is only logged: the ride is recorded in any case. */
  private updateNotification(): void {
    backgroundLocation.updateNotification(describeRide(this.ride, this.obstacle)).catch(logError);
  }

  private async pauseUpdates(): Promise<void> {
    this.isUpdating = false;
    try {
      await backgroundLocation.pause(describeRide(this.ride));
      this.updateNotification();
    } catch (error) {
      logError(error);
      await this.stopUpdates();
    }
  }

  /** Positions that still arrive are not recorded, so a failure is only logged. */
  private async stopUpdates(): Promise<void> {
    this.isUpdating = false;
    await backgroundLocation.stop().catch(logError);
  }

  /** Reports a change only: an obstacle such as a tunnel may last long. */
  private setObstacle(obstacle: Obstacle | undefined): void {
    if (obstacle === this.obstacle) return;
    this.obstacle = obstacle;
    if (obstacle) logger.tag(tags.tracking).warn(`Positions may not come: ${obstacle}`);
    if (this.isUpdating && isRecording(this.ride.status)) this.updateNotification();
    this.listeners.notify();
  }

  private async receive(received: readonly LocationFix[]): Promise<void> {
    if (this.obstacle !== 'savingPower') this.setObstacle(undefined);
    const { position, timings } = this.ride;
    // Until the journal was read, any position may belong to a ride.
    const isExpected = !this.content || this.isUpdating || isRecording(this.ride.status);
    const fixes = received
      .map((fix) => withRideTime({ ...fix, appState: appState.current() }, position))
      // Positions from a pause, or from outside of a ride, are dropped. Positions from before the pause were only
      // delayed.
      .filter((fix) => isExpected || getTime(fix) <= (timings.at(-1)?.end ?? 0));
    if (fixes.length === 0) return;
    // Written before it waits for its turn in the queue.
    const { journal } = this;
    const writing = journal.write(fixes);
    await this.enqueue(async () => {
      await writing;
      if (journal === this.journal) this.addEntries(fixes);
      // Last: a journal that is read only now contains them already.
      await this.openJournal();
    });
  }

  private async pauseIfRecording(): Promise<void> {
    await this.openJournal();
    if (isRecording(this.ride.status)) await this.record({ paused: rideTime() });
  }

  private async record(entry: RideEntry): Promise<void> {
    await this.journal.write([entry]);
    this.addEntries([entry]);
  }

  /** Adds new journal entries to the ride. */
  private addEntries(added: readonly RideEntry[]): void {
    if (!this.content) return;
    const { entries, ride } = this.content;
    let areLast = true;
    for (const entry of added) if (!insertEntry(entries, entry)) areLast = false;
    this.content.ride = areLast ? added.reduce(addEntry, ride) : replay(entries);
    const isLate = added.every((entry) => rideTime() - getTime(entry) > MAX_DELAY);
    if (isLate) this.awaitLatePositions();
    else this.checkAutoPause();
  }

  /**
   * A suspended phone delivers its positions later, perhaps one by one. Until all have arrived, the bike only seems to
   * stand still.
   */
  private awaitLatePositions(): void {
    if (this.isAwaitingPositions) return;
    this.isAwaitingPositions = true;
    backgroundLocation.runAt(Date.now() + 2_000, () => {
      this.isAwaitingPositions = false;
      this.checkAutoPause();
    });
  }

  private async deleteRide(): Promise<void> {
    await this.journal.clear();
    // Deleted after the ride itself. If the ride is still there, it needs its plan: a retry without it would create a
    // second ride.
    await deleteUploadPlan(this.journal.riderId).catch(logError);
    this.reportedUntil = 0;
    resetRideTime();
    this.content = { entries: [], ride: newRide() };
    this.checkAutoPause();
  }

  /**
   * Checks whether the ride has to pause by itself. Phones stop timers in the background: then the next position, or
   * the rider's return, triggers the check.
   */
  private checkAutoPause(): void {
    if (!this.content) return;
    const due = getAutoPauseTime(this.content.ride);
    const now = rideTime();
    // Not every position sets a new timer: the check itself sets the next one if necessary.
    if (due !== undefined && due >= now && this.nextCheckAt < now) {
      this.nextCheckAt = due;
      const time = Date.now() + due + 1 - now;
      // If the timer is this late, the phone was suspended or its clock was changed.
      backgroundLocation.runAt(time, () => {
        this.nextCheckAt = 0;
        if (Date.now() - time > 15_000) this.awaitLatePositions();
        else this.checkAutoPause();
      });
    }
    this.setRide(applyAutoPause(this.content.ride, now));
  }

  /** Reports each automatic pause once, also when it began while the application was not running. */
  private reportAutoPauses({ timings }: Ride): void {
    for (const [index, { end = 0, end_reason }] of timings.entries()) {
      if (end_reason !== 'auto' || end <= this.reportedUntil) continue;
      this.reportedUntil = end;
      Analytics.logEvent(Prefixes.ACTIVITY)
        .tracking_autopause()
        .sendWithParameters({ duration: getDuration(timings.slice(0, index + 1)) });
      void this.journal.write([{ counted: end }]);
    }
  }

  private setRide(next: Ride): void {
    const last = this.ride;
    if (next === last) return;
    this.ride = next;
    if (next.timings !== last.timings) {
      this.reportAutoPauses(next);
      if (this.isUpdating) this.updateNotification();
    }
    this.listeners.notify();
  }
}

function logError(error: unknown): void {
  logger.tag(tags.tracking).error(error);
}

export const recorder = new Recorder();
