import type { Store, UnknownAction } from '@reduxjs/toolkit';
import { isOutcomeUnknown } from '@/api/command';
import { correctOlderReads } from '@/api/ownWrites';
import { commandsExecuted, pendingRequestsSettled } from '@/api/pendingRequests';
import { getSessionRiderId } from '@/api/sessionConnection';
import { SessionEnded } from '@/core/sessionEnded';
import { checkObjectsAreEqual } from './domain/checkObjectsAreEqual';
import type { RootState } from './state';

/** A value in the store that the rider can change: whether a post is liked, the home area, a setting. */
export interface OptimisticField<Value> {
  /**
   * Identifies the value, such as "like:" and the post's id. Only the latest change of a subject is rolled back and
   * reported when it fails, so what is sent separately needs its own: each deleted photo, and not the gallery.
   */
  readonly subject: string;
  readonly read: (state: RootState) => Value;
  /** The actions that make `read` return the value. They are dispatched only while it returns another. */
  readonly show: (value: Value, state: RootState) => UnknownAction | readonly UnknownAction[];
  /** For a value that several records contain: whether all of them show it. */
  readonly isShown?: (value: Value, state: RootState) => boolean;
  /**
   * For a value that a form also saves, as a part of its record. Once the server has accepted the value, only the record
   * in older responses is corrected, with `change`, and the store may show what the form has saved since.
   */
  readonly inRecord?: {
    readonly id: (state: RootState) => string;
    readonly change: (received: object, value: Value) => object;
  };
}

/** The values that are being changed, by subject: seldom more than one or two. */
const tracked = new WeakMap<Store<RootState>, Map<string, OptimisticValue<unknown>>>();

/** Returns the running `OptimisticValue` of the subject, or starts one. */
export function trackValue<Value>(
  store: Store<RootState>,
  field: OptimisticField<Value>,
): OptimisticValue<Value> {
  const values = tracked.get(store) ?? new Map<string, OptimisticValue<unknown>>();
  tracked.set(store, values);
  const running = values.get(field.subject) as OptimisticValue<Value> | undefined;
  if (running?.belongsToCurrentRider()) return running;
  const created = new OptimisticValue(store, field, () => {
    // The next rider may have started another one.
    if (values.get(field.subject) === created) values.delete(field.subject);
  });
  values.set(field.subject, created as OptimisticValue<unknown>);
  return created;
}

/** Keeps showing what the rider chose, from the first tap until no older response can arrive any more. */
class OptimisticValue<Value> {
  /** What the server has, as far as it is known: at first what the store has, which may be outdated. */
  private confirmed: Value;
  /** Whether `confirmed` is certain. */
  private isConfirmed = false;
  private chosen: Value;
  private latestChange = 0;
  /** How many changes the server has not responded to yet. */
  private pending = 0;
  private wasSent = false;
  private isDispatching = false;
  /** Resolves when reads contain what the server has accepted. */
  private executed = Promise.resolve();
  private readonly rider = getSessionRiderId();
  private readonly unsubscribe: () => void;

  constructor(
    private readonly store: Store<RootState>,
    private readonly field: OptimisticField<Value>,
    private readonly onEnd: () => void,
  ) {
    this.confirmed = field.read(store.getState());
    this.chosen = this.confirmed;
    this.unsubscribe = store.subscribe(() => this.reapply());
  }

  /** Shows the value from now on. Returns the number of this change. */
  set(value: Value): number {
    this.chosen = value;
    this.reapply();
    this.latestChange += 1;
    return this.latestChange;
  }

  async sendValue(value: Value, send: (value: Value) => Promise<unknown>): Promise<void> {
    if (this.isOnServer(value)) return;
    this.pending += 1;
    this.wasSent = true;
    try {
      await send(value);
      this.confirm(value);
    } catch (error) {
      // After a refusal the server has the same value as before. Without a response it may have either.
      if (!(error instanceof SessionEnded)) this.isConfirmed = !isOutcomeUnknown(error);
      throw error;
    } finally {
      this.pending -= 1;
    }
  }

  /** Whether the server has just accepted the value, or the rider has returned to it before anything was sent. */
  private isOnServer(value: Value): boolean {
    const hasReturned = !this.wasSent && this.latestChange > 1;
    return (
      this.pending === 0 && (this.isConfirmed || hasReturned) && checkObjectsAreEqual(this.confirmed, value)
    );
  }

  /** The server has accepted the value. */
  confirm(value: Value): void {
    this.confirmed = value;
    this.isConfirmed = true;
    const { inRecord } = this.field;
    if (inRecord) {
      const id = inRecord.id(this.store.getState());
      void correctOlderReads(id, (received) => inRecord.change(received, value));
    } else {
      this.executed = commandsExecuted();
    }
  }

  /** Shows what the server has. If that is uncertain, the next response corrects it. */
  rollBack(): void {
    this.set(this.confirmed);
    if (this.isConfirmed) this.endWhenSettled();
    else this.end();
  }

  isLatest(change: number): boolean {
    return this.latestChange === change && this.belongsToCurrentRider();
  }

  /** A rider's choice must not be shown to the next rider. */
  belongsToCurrentRider(): boolean {
    return this.rider === getSessionRiderId();
  }

  /** Ends when no response can arrive any more that is from before the last change. */
  endWhenSettled(): void {
    const { latestChange } = this;
    const settled = this.field.inRecord ? Promise.resolve() : this.executed.then(pendingRequestsSettled);
    void settled.then(() => this.latestChange === latestChange && this.end());
  }

  end(): void {
    this.unsubscribe();
    this.onEnd();
  }

  private reapply(): void {
    if (!this.belongsToCurrentRider()) this.end();
    else if (!this.isDispatching && !this.isShown()) {
      this.isDispatching = true;
      const actions = this.field.show(this.chosen, this.store.getState());
      for (const action of [actions].flat()) this.store.dispatch(action);
      this.isDispatching = false;
    }
  }

  private isShown(): boolean {
    const { read, isShown } = this.field;
    const state = this.store.getState();
    return checkObjectsAreEqual(read(state), this.chosen) && (isShown?.(this.chosen, state) ?? true);
  }
}
