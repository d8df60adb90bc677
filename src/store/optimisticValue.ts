import type { Store, UnknownAction } from '@reduxjs/toolkit';
import { isUnanswered } from '@/api/command';
import { pendingRequestsSettled } from '@/api/pendingRequests';
import { currentRider } from '@/api/sessionConnection';
import { SessionEnded } from '@/core/sessionEnded';
import { isEqual } from './domain/isEqual';
import type { RootState } from './state';

/** What the store says of something that the rider decides: whether a post is liked, the home area, a setting. */
export interface OptimisticField<Value> {
  /** Names it: "like:" and the post's id. */
  readonly subject: string;
  readonly read: (state: RootState) => Value;
  /** The actions after which `read` gives the value. They are dispatched only while it gives another. */
  readonly show: (value: Value) => UnknownAction | readonly UnknownAction[];
  /** For what stands in several records: whether all of them say so. */
  readonly isShown?: (state: RootState, value: Value) => boolean;
}

/** What is held at the moment, by subject: seldom more than one or two things. */
const tracked = new WeakMap<Store<RootState>, Map<string, OptimisticValue<unknown>>>();

/** Gives what looks after the value from now on, or does so already. */
export function trackValue<Value>(
  store: Store<RootState>,
  shown: OptimisticField<Value>,
): OptimisticValue<Value> {
  const ofStore = tracked.get(store) ?? new Map<string, OptimisticValue<unknown>>();
  tracked.set(store, ofStore);
  const present = ofStore.get(shown.subject) as OptimisticValue<Value> | undefined;
  if (present?.isRidersOwn()) return present;
  const held = new OptimisticValue(store, shown, () => {
    // The next rider's may have taken its place.
    if (ofStore.get(shown.subject) === held) ofStore.delete(shown.subject);
  });
  ofStore.set(shown.subject, held as OptimisticValue<unknown>);
  return held;
}

/** Looks after one value, from the rider's first tap until no answer can be older than the last one. */
class OptimisticValue<Value> {
  /** What the server has, as far as can be told: at first what the store has, which may be old. */
  private known: Value;
  /** Whether the server has said so since. */
  private isKnown = false;
  private wanted: Value;
  private turn = 0;
  /** How many changes the server has not answered yet. */
  private untold = 0;
  private isShowing = false;
  private readonly rider = currentRider();
  private readonly unsubscribe: () => void;

  constructor(
    private readonly store: Store<RootState>,
    private readonly shown: OptimisticField<Value>,
    private readonly onEnd: () => void,
  ) {
    this.known = shown.read(store.getState());
    this.wanted = this.known;
    this.unsubscribe = store.subscribe(() => this.keep());
  }

  /** Shows the value from now on, and gives the number of this change. */
  set(value: Value): number {
    this.wanted = value;
    this.keep();
    this.turn += 1;
    return this.turn;
  }

  async tell(value: Value, send: (value: Value) => Promise<unknown>): Promise<void> {
    // Unless it has just taken the same, and nothing else is on its way.
    if (this.untold === 0 && this.isKnown && isEqual(this.known, value)) return;
    this.untold += 1;
    try {
      await send(value);
      this.learn(value);
    } catch (error) {
      // A server that refused has what it had before. One that did not answer may have either.
      if (!(error instanceof SessionEnded)) this.isKnown = !isUnanswered(error);
      throw error;
    } finally {
      this.untold -= 1;
    }
  }

  /** The server has taken the value. */
  learn(value: Value): void {
    this.known = value;
    this.isKnown = true;
  }

  /** Shows again what the server has. Where that is not sure, the next answer tells. */
  goBack(): void {
    this.set(this.known);
    if (this.isKnown) this.letGo();
    else this.end();
  }

  isLatest(turn: number): boolean {
    return this.turn === turn && this.isRidersOwn();
  }

  /** The next rider's store must not learn what the last one chose. */
  isRidersOwn(): boolean {
    return this.rider === currentRider();
  }

  /** Ends when no answer can be older than the last change any more. */
  letGo(): void {
    const { turn } = this;
    void pendingRequestsSettled().then(() => this.turn === turn && this.end());
  }

  end(): void {
    this.unsubscribe();
    this.onEnd();
  }

  private keep(): void {
    if (!this.isRidersOwn()) this.end();
    else if (!this.isShowing && !this.isShown()) {
      this.isShowing = true;
      for (const action of [this.shown.show(this.wanted)].flat()) this.store.dispatch(action);
      this.isShowing = false;
    }
  }

  private isShown(): boolean {
    const { read, isShown } = this.shown;
    const state = this.store.getState();
    return isEqual(read(state), this.wanted) && (isShown?.(state, this.wanted) ?? true);
  }
}
