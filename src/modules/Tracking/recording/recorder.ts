import { useSyncExternalStore } from 'react';
import { currentRider } from '@/api/sessionConnection';
import { Analytics, Prefixes } from '@/core/analytics';
import { logger, tags } from '@/core/logger';
import type { LocationFix } from '@/model/records';
import { appState } from '@/platform/appState';
import { backgroundLocation, type Obstacle } from '@/platform/backgroundLocation';
import { takeOver } from '@/platform/otherTabs';
import { forgetUploadPlan } from '../compose/uploadPlan';
import { getDuration } from '../route/metrics';
import { TrackingStatus } from '../trackingSlice';
import { describeEnd, describeRide } from './describeRide';
import {
  addEntry,
  getPauseDue,
  getTime,
  insert,
  newRide,
  pauseIfDue,
  type Ride,
  type RideEntry,
  replay,
} from './ride';
import { CLOCKS_APART, resetRideTime, rideTime, stamp } from './rideClock';
import { RideJournals } from './rideJournals';

export type { Ride } from './ride';

/**
 * Records rides. It works without a screen: positions also arrive in the background, or when the system has started the
 * application only to deliver them. Every event is written to the journal first, so that nothing is lost when the
 * application ends.
 */
export class Recorder {
  private readonly journals = new RideJournals();
  /** The journal of the rider who is signed in, or was last. */
  private journal = this.journals.unclaimed;
  /** The content of the journal; `undefined` until it was read. */
  private known: { readonly entries: RideEntry[]; ride: Ride } | undefined;
  /** The ride as it is shown: it may have paused by itself since the last entry. */
  private shown = newRide();
  /** The signed-in rider. */
  private riderId: string | undefined;
  private isFollowing = false;
  /** Why positions may be missing at the moment. */
  private obstacle: Obstacle | undefined;
  private readonly listeners = new Set<() => void>();
  private turn: Promise<void> = Promise.resolve();
  /** When to check next whether the bike has stopped. */
  private looksAt = 0;
  private isAwaitingMore = false;
  /** When the last automatic pause began that was reported to analytics. */
  private counted = 0;

  constructor() {
    backgroundLocation.listen(
      (fixes) => this.receive(fixes).catch(report),
      (obstacle) => this.meet(obstacle),
    );
    appState.listen((state) => {
      if (state === 'active') this.inTurn(() => this.comeBack()).catch(report);
    });
  }

  readonly getRide = (): Ride => this.shown;

  readonly getObstacle = (): Obstacle | undefined => this.obstacle;

  /** Returns a function that unsubscribes. */
  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  /** Restores the ride that was being recorded when the application ended, and continues recording. */
  readonly restore = (riderId: string): Promise<void> => {
    // After a failure to read the journal, the ride stays there. It is read again later.
    return this.inTurn(() => this.takeUp(riderId)).catch(report);
  };

  /** Starts or resumes a ride. The rider has granted the permissions by then. */
  readonly start = (): Promise<void> => {
    return this.inTurn(async () => {
      const riderId = currentRider();
      if (!riderId) throw new Error('Nobody is signed in to ride');
      // In browsers, the ride of an earlier run may not be restored yet.
      if (this.riderId === riderId) await this.open();
      else await this.takeUp(riderId);
      // The first positions may arrive before `follow` resolves.
      const started = rideTime();
      await this.follow();
      await this.enter({ started });
    });
  };

  readonly pause = (): Promise<void> => {
    return this.inTurn(async () => {
      await this.end();
      await this.rest();
    });
  };

  /** Stops recording. The ride is kept until it is saved or discarded. */
  readonly finish = (): Promise<void> => {
    return this.inTurn(async () => {
      await this.end();
      await this.unfollow();
    });
  };

  /** Deletes the ride: it was saved, cancelled or discarded, or its rider's account was deleted. */
  readonly clear = (riderId = currentRider()): Promise<void> => {
    return this.inTurn(async () => {
      await this.unfollow();
      this.turnTo(riderId);
      await this.open().catch(report);
      await this.forget();
    });
  };

  /** Pauses the ride when its rider signs out, and keeps it for their return. */
  readonly leave = (riderId: string): Promise<void> => {
    return this.inTurn(async () => {
      this.riderId = undefined;
      await this.unfollow();
      // In browsers, their ride may not be restored yet.
      this.turnTo(riderId);
      await this.end();
      this.close();
    }).catch(report);
  };

  /** A queue: each task starts when the one before has finished changing the ride. */
  private inTurn(work: () => Promise<void>): Promise<void> {
    const result = this.turn.then(work);
    this.turn = result.catch(() => {});
    return result;
  }

  private turnTo(riderId: string): void {
    const journal = this.journals.of(riderId);
    if (journal === this.journal) return;
    this.close();
    this.journal = journal;
  }

  /** Reads the journal, unless that has happened already or nobody has signed in yet. */
  private async open(): Promise<void> {
    const { riderId } = this.journal;
    if (this.known || !riderId) return;
    await takeOver('ride', () => void this.inTurn(() => this.letGo()).catch(report));
    await this.journals.claim(riderId);
    const entries: RideEntry[] = [];
    this.counted = 0;
    for (const entry of await this.journal.read()) {
      if ('counted' in entry) this.counted = entry.counted;
      else insert(entries, entry);
    }
    this.known = { entries, ride: replay(entries) };
    this.look();
  }

  private close(): void {
    this.known = undefined;
    resetRideTime();
    this.show(newRide());
  }

  /** Called when another tab of the browser takes over the ride. */
  private async letGo(): Promise<void> {
    this.close();
    await this.unfollow();
  }

  private async takeUp(riderId: string): Promise<void> {
    this.riderId = riderId;
    this.turnTo(riderId);
    await this.open();
    if (!isRecorded(this.shown)) return this.unfollow();
    await this.follow();
    this.describe();
  }

  private async comeBack(): Promise<void> {
    this.look();
    const { riderId, known, isFollowing, shown } = this;
    // Another tab of the browser may have taken over the ride, or Android has refused to start location updates in the
    // background.
    if (riderId && !(known && isFollowing === isRecorded(shown))) await this.takeUp(riderId);
  }

  private async follow(): Promise<void> {
    const wasFollowing = this.isFollowing;
    this.isFollowing = true;
    try {
      const notification = describeRide({ ...this.shown, status: TrackingStatus.TRACKING }, this.obstacle);
      await backgroundLocation.start(notification, describeEnd());
    } catch (error) {
      this.isFollowing = wasFollowing;
      throw error;
    }
  }

  /** A failure is only logged: the ride is recorded in any case. */
  private describe(): void {
    backgroundLocation.describe(describeRide(this.shown, this.obstacle)).catch(report);
  }

  private async rest(): Promise<void> {
    this.isFollowing = false;
    try {
      await backgroundLocation.rest(describeRide(this.shown));
      this.describe();
    } catch (error) {
      report(error);
      await this.unfollow();
    }
  }

  /** Positions that still arrive are not recorded, so a failure is only logged. */
  private async unfollow(): Promise<void> {
    this.isFollowing = false;
    await backgroundLocation.stop().catch(report);
  }

  /** Reports a change only: an obstacle such as a tunnel may last long. */
  private meet(obstacle: Obstacle | undefined): void {
    if (obstacle === this.obstacle) return;
    this.obstacle = obstacle;
    if (obstacle) logger.tag(tags.tracking).warn(`Positions may not come: ${obstacle}`);
    if (this.isFollowing && isRecorded(this.shown)) this.describe();
    for (const listener of this.listeners) listener();
  }

  private async receive(heard: readonly LocationFix[]): Promise<void> {
    if (this.obstacle !== 'savingPower') this.meet(undefined);
    const { position, timings } = this.shown;
    const isRecording = !this.known || this.isFollowing || isRecorded(this.shown);
    const fixes = heard
      .map((fix) => stamp({ ...fix, appState: appState.current() }, position))
      // Positions from a pause, or from outside of a ride, are dropped. Positions from before the pause were only
      // delayed.
      .filter((fix) => isRecording || getTime(fix) <= (timings.at(-1)?.end ?? 0));
    if (fixes.length === 0) return;
    // Written before it waits for its turn in the queue.
    const { journal } = this;
    const writing = journal.write(fixes);
    await this.inTurn(async () => {
      await writing;
      if (journal === this.journal) this.take(fixes);
      await this.open();
    });
  }

  private async end(): Promise<void> {
    await this.open();
    if (isRecorded(this.shown)) await this.enter({ paused: rideTime() });
  }

  private async enter(entry: RideEntry): Promise<void> {
    await this.journal.write([entry]);
    this.take([entry]);
  }

  /** Adds new journal entries to the ride. */
  private take(added: readonly RideEntry[]): void {
    if (!this.known) return;
    const { entries, ride } = this.known;
    const areLast = added.map((entry) => insert(entries, entry)).every(Boolean);
    this.known.ride = areLast ? added.reduce(addEntry, ride) : replay(entries);
    const isLate = added.every((entry) => rideTime() - getTime(entry) > CLOCKS_APART);
    if (isLate) this.awaitMore();
    else this.look();
  }

  /**
   * A suspended phone delivers its positions later, perhaps one by one. Until all have arrived, the bike only seems to
   * stand still.
   */
  private awaitMore(): void {
    if (this.isAwaitingMore) return;
    this.isAwaitingMore = true;
    backgroundLocation.wakeAt(Date.now() + 2_000, () => {
      this.isAwaitingMore = false;
      this.look();
    });
  }

  private async forget(): Promise<void> {
    await this.journal.clear();
    // Deleted after the ride itself. If the ride is still there, it needs its plan: a retry without it would create a
    // second ride.
    await forgetUploadPlan(this.journal.riderId).catch(report);
    this.counted = 0;
    resetRideTime();
    this.known = { entries: [], ride: newRide() };
    this.look();
  }

  /**
   * Checks whether the ride has to pause by itself. Phones stop timers in the background: then the next position, or
   * the rider's return, triggers the check.
   */
  private look(): void {
    if (!this.known) return;
    const due = getPauseDue(this.known.ride);
    const now = rideTime();
    // Not every position sets a new timer: the check itself sets the next one if necessary.
    if (due !== undefined && due >= now && this.looksAt < now) {
      this.looksAt = due;
      const time = Date.now() + due + 1 - now;
      // If the timer is this late, the phone was suspended or its clock was changed.
      backgroundLocation.wakeAt(time, () => {
        this.looksAt = 0;
        if (Date.now() - time > 15_000) this.awaitMore();
        else this.look();
      });
    }
    this.show(pauseIfDue(this.known.ride, now));
  }

  /** Reports each automatic pause once, also when it began while the application was not running. */
  private countPauses({ timings }: Ride): void {
    for (const [index, { end = 0, end_reason }] of timings.entries()) {
      if (end_reason !== 'auto' || end <= this.counted) continue;
      this.counted = end;
      Analytics.logEvent(Prefixes.ACTIVITY)
        .tracking_autopause()
        .sendWithParameters({ duration: getDuration(timings.slice(0, index + 1)) });
      void this.journal.write([{ counted: end }]);
    }
  }

  private show(next: Ride): void {
    const last = this.shown;
    if (next === last) return;
    this.shown = next;
    if (next.timings !== last.timings) {
      this.countPauses(next);
      if (this.isFollowing) this.describe();
    }
    for (const listener of this.listeners) listener();
  }
}

const isRecorded = ({ status }: Ride): boolean =>
  status === TrackingStatus.TRACKING || status === TrackingStatus.AUTO_PAUSED;

function report(error: unknown): void {
  logger.tag(tags.tracking).error(error);
}

export const recorder = new Recorder();

export const useRide = (): Ride => useSyncExternalStore(recorder.subscribe, recorder.getRide);

export const useObstacle = (): Obstacle | undefined =>
  useSyncExternalStore(recorder.subscribe, recorder.getObstacle);

/** For components that should not be rendered again with each position. */
export const useRideStatus = (): TrackingStatus =>
  useSyncExternalStore(recorder.subscribe, () => recorder.getRide().status);
