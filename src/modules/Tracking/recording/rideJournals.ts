import { logger, tags } from '@/core/logger';
import { type Journal, openJournal } from '@/platform/journal';
import { claimUploadPlan } from '../compose/uploadPlan';
import type { RideEntry } from './ride';

/** The journal contains the ride's entries, and up to when its automatic pauses were reported to analytics. */
type JournalEntry = RideEntry | { readonly counted: number };

/** The file on the device that contains a ride. */
class RideJournal {
  private readonly journal: Journal;
  /** Entries that could not be written, for instance on a full disk. They are written before later ones. */
  private unwritten: readonly JournalEntry[] = [];

  constructor(readonly riderId?: string) {
    this.journal = openJournal(riderId ? `ride-${riderId}` : 'ride');
  }

  async read(): Promise<readonly JournalEntry[]> {
    return [...((await this.journal.read()) as JournalEntry[]), ...this.unwritten];
  }

  /** Resolves with whether the entries are on the device. If not, they are kept for the next write. */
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

/** Each rider has their own journal, so that signing in on another rider's phone doesn't touch that rider's ride. */
export class RideJournals {
  /**
   * For positions that arrive before the signed-in rider is known: a phone may start Brumo only to deliver them. It may
   * also contain a ride from when all riders shared this journal.
   */
  readonly unclaimed = new RideJournal();
  private readonly byRider = new Map<string, RideJournal>();

  of(riderId: string): RideJournal {
    const journal = this.byRider.get(riderId) ?? new RideJournal(riderId);
    this.byRider.set(riderId, journal);
    return journal;
  }

  /** Moves the unclaimed entries to the rider who has started that ride, or else to the signed-in one. */
  async claim(riderId: string): Promise<void> {
    const entries = await this.unclaimed.read();
    if (entries.length === 0) return;
    const starters = entries.map((entry) => ('started' in entry ? entry.riderId : undefined));
    const owner = starters.find(Boolean) ?? riderId;
    const journal = this.of(owner);
    // The application may have ended during an earlier attempt.
    const moved = new Set((await journal.read()).map((entry) => JSON.stringify(entry)));
    const isWritten = await journal.write(entries.filter((entry) => !moved.has(JSON.stringify(entry))));
    if (!isWritten) return;
    await claimUploadPlan(owner);
    await this.unclaimed.clear();
  }
}
