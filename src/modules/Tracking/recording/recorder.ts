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
 * Records rides. It works without a screen: positions also arrive while the application is behind, or was started by the
 * system for them alone. All that happens is written to the journal before anything else is done with it, so that the
 * application may end at any moment.
 */
export class Recorder {
  private readonly journals = new RideJournals();
  /** That of who is signed in, or was last. */
  private journal = this.journals.unclaimed;
  /** What the journal says; nothing until it was read. */
  private known: { readonly entries: RideEntry[]; ride: Ride } | undefined;
  /** The known ride as it stands now: the bike may have come to stand since the last entry. */
  private shown = newRide();
  /** Who is signed in. */
  private riderId: string | undefined;
  private isFollowing = false;
  /** Why positions may not come at the moment. */
  private obstacle: Obstacle | undefined;
  private readonly listeners = new Set<() => void>();
  private turn: Promise<void> = Promise.resolve();
  /** When it is to be looked whether the bike stands. */
  private looksAt = 0;
  private isAwaitingMore = false;
  /** When the last pause began that analytics were told of. */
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

  /** Returns what ends the listening. */
  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  /** Takes up the ride that this rider had under way when the application ended, and goes on recording. */
  readonly restore = (riderId: string): Promise<void> => {
    // While the journal cannot be read, the ride stays where it is. It is looked for again.
    return this.inTurn(() => this.takeUp(riderId)).catch(report);
  };

  /** Starts a ride, or goes on after a pause. The rider has allowed it by then. */
  readonly start = (): Promise<void> => {
    return this.inTurn(async () => {
      const riderId = currentRider();
      if (!riderId) throw new Error('Nobody is signed in to ride');
      // In browsers the first screen comes before the ride that may be under way.
      if (this.riderId === riderId) await this.open();
      else await this.takeUp(riderId);
      // The first positions come sooner than the answer.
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

  /** The rider is done: nothing more is recorded or shown. The ride stays until it is saved or thrown away. */
  readonly finish = (): Promise<void> => {
    return this.inTurn(async () => {
      await this.end();
      await this.unfollow();
    });
  };

  /** Forgets the ride: it was saved, cancelled or thrown away, or its rider's account is gone. */
  readonly clear = (riderId = currentRider()): Promise<void> => {
    return this.inTurn(async () => {
      await this.unfollow();
      this.turnTo(riderId);
      await this.open().catch(report);
      await this.forget();
    });
  };

  /** The rider signs out. Their ride waits for them, paused. */
  readonly leave = (riderId: string): Promise<void> => {
    return this.inTurn(async () => {
      this.riderId = undefined;
      await this.unfollow();
      // In browsers their ride may not have been looked for yet.
      this.turnTo(riderId);
      await this.end();
      this.close();
    }).catch(report);
  };

  /** One after the other: each finds the ride as the one before has left it. */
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

  /** Finds out what the journal says, unless that is known, or nobody has signed in yet. */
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

  /** Another tab of the browser goes on with the ride. */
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
    // Another tab of the browser may have had the ride, or Android did not let us begin to follow from behind.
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

  /** The ride is recorded whatever its notification says. */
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

  /** What still comes is not recorded, so the rider need not know if it fails. */
  private async unfollow(): Promise<void> {
    this.isFollowing = false;
    await backgroundLocation.stop().catch(report);
  }

  /** Told once: a tunnel may be long. */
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
      // Others were taken during a pause, or without a ride. One from before the pause was only late.
      .filter((fix) => isRecording || getTime(fix) <= (timings.at(-1)?.end ?? 0));
    if (fixes.length === 0) return;
    // Written at once, whatever else is going on.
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

  /** Takes into account what was written. */
  private take(added: readonly RideEntry[]): void {
    if (!this.known) return;
    const { entries, ride } = this.known;
    const areLast = added.map((entry) => insert(entries, entry)).every(Boolean);
    this.known.ride = areLast ? added.reduce(addEntry, ride) : replay(entries);
    const isLate = added.every((entry) => rideTime() - getTime(entry) > CLOCKS_APART);
    if (isLate) this.awaitMore();
    else this.look();
  }

  /** A phone that slept tells its positions afterwards, perhaps one by one. Until all are in, the bike seems to stand. */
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
    // After the ride itself: without its plan, one that is still here would become a second one when it is saved again.
    await forgetUploadPlan(this.journal.riderId).catch(report);
    this.counted = 0;
    resetRideTime();
    this.known = { entries: [], ride: newRide() };
    this.look();
  }

  /**
   * Looks whether the bike has come to stand. Phones stop timers while the application is behind: then the next position,
   * or the rider's return, comes first.
   */
  private look(): void {
    if (!this.known) return;
    const due = getPauseDue(this.known.ride);
    const now = rideTime();
    // The next look finds out whether there has to be another one: not every position sets a timer.
    if (due !== undefined && due >= now && this.looksAt < now) {
      this.looksAt = due;
      const time = Date.now() + due + 1 - now;
      // Later than that, the phone has slept, or its clock was set.
      backgroundLocation.wakeAt(time, () => {
        this.looksAt = 0;
        if (Date.now() - time > 15_000) this.awaitMore();
        else this.look();
      });
    }
    this.show(pauseIfDue(this.known.ride, now));
  }

  /** Each pause that the ride took by itself counts once, also if it fell due while the application was not running. */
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

/** For what need not be drawn anew with each position. */
export const useRideStatus = (): TrackingStatus =>
  useSyncExternalStore(recorder.subscribe, () => recorder.getRide().status);
