import { logger, tags } from '@/core/logger';
import { type Journal, openJournal } from '@/platform/journal';
import { claimUploadPlan } from '../compose/uploadPlan';
import type { RideEntry } from './ride';

/** Beside what happens on the ride, the journal keeps up to when its pauses were counted. */
export type JournalEntry = RideEntry | { readonly counted: number };

/** What a ride is kept in on the device. */
export class RideJournal {
  private readonly journal: Journal;
  /** What could not be written, on a full disk for instance. It goes before all that comes later. */
  private unwritten: readonly JournalEntry[] = [];

  constructor(readonly riderId?: string) {
    this.journal = openJournal(riderId ? `ride-${riderId}` : 'ride');
  }

  async read(): Promise<readonly JournalEntry[]> {
    return [...((await this.journal.read()) as JournalEntry[]), ...this.unwritten];
  }

  /** Gives whether it is on the device. Until then it waits here. */
  async write(added: readonly JournalEntry[]): Promise<boolean> {
    const entries = [...this.unwritten, ...added];
    this.unwritten = [];
    try {
      await this.journal.add(entries);
      return true;
    } catch (error) {
      this.unwritten = [...entries, ...this.unwritten];
      logger.tag(tags.tracking).error(error);
      return false;
    }
  }

  async clear(): Promise<void> {
    await this.journal.clear();
    this.unwritten = [];
  }
}

/** Each rider has a journal of their own: who signs in on a friend's phone leaves the friend's ride alone. */
export class RideJournals {
  /**
   * For positions that come before it is known who is signed in: a phone may start Brumo for them alone. It also holds the
   * ride of who had one under way when all riders still shared this journal.
   */
  readonly unclaimed = new RideJournal();
  private readonly byRider = new Map<string, RideJournal>();

  of(riderId: string): RideJournal {
    const journal = this.byRider.get(riderId) ?? new RideJournal(riderId);
    this.byRider.set(riderId, journal);
    return journal;
  }

  /** Puts what nobody has claimed where it belongs: to who has begun that ride, else to who is signed in now. */
  async claim(riderId: string): Promise<void> {
    const entries = await this.unclaimed.read();
    if (entries.length === 0) return;
    const owner = entries.flatMap((entry) => ('started' in entry && entry.riderId) || [])[0] ?? riderId;
    const journal = this.of(owner);
    // The application may have ended in the middle of this.
    const there = new Set((await journal.read()).map((entry) => JSON.stringify(entry)));
    const isKept = await journal.write(entries.filter((entry) => !there.has(JSON.stringify(entry))));
    if (!isKept) return;
    await claimUploadPlan(owner);
    await this.unclaimed.clear();
  }
}
