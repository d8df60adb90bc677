import type { Store, UnknownAction } from '@reduxjs/toolkit';
import { currentRider, RequestFailure } from '@/api/http';
import { sendInOrder } from '@/api/sendInOrder';
import { answersUnderWay } from '@/api/underWay';
import { logger } from '@/core/logger';
import { SessionEnded } from '@/core/sessionEnded';
import { isEqual } from './domain/isEqual';
import { delay } from './domain/lists';
import { useAppStore } from './hooks';
import { actionCreators as notificationBar } from './notificationBar/notificationBarSlice';
import type { RootState } from './state';

/** What the store says of something that the rider decides: whether a post is liked, the home area, a setting. */
export interface Shown<Value> {
  /** Names it: "like:" and the post's id. */
  readonly subject: string;
  readonly read: (state: RootState) => Value;
  /** The actions after which `read` gives the value. They are dispatched only while it gives another. */
  readonly show: (value: Value) => UnknownAction | readonly UnknownAction[];
  /** For what stands in several records: whether all of them say so. */
  readonly isShown?: (state: RootState, value: Value) => boolean;
}

export interface Choice<Value> extends Shown<Value> {
  /** Tells the server. Of quick changes only the newest is sent, unless the server has just taken the same. */
  readonly send: (value: Value) => Promise<unknown>;
  /** How long the rider may change their mind before the server is told. */
  readonly pauseMs?: number;
}

/**
 * Carries out what the rider chose: it shows at once, and stays, whatever answers say that were asked for earlier.
 * Resolves when the server has it, and also when a newer choice has taken its place or the rider has signed out. When the
 * server refuses, the store goes back to what the server has, and this rejects.
 */
export async function choose<Value>(
  store: Store<RootState>,
  choice: Choice<Value>,
  value: Value,
): Promise<void> {
  const { subject, send, pauseMs } = choice;
  const held = hold(store, choice);
  const turn = held.set(value);
  try {
    if (pauseMs) await delay(pauseMs);
    if (!held.isLatest(turn)) return;
    await sendInOrder(subject, async () => {
      if (held.isKnown && isEqual(held.known, value)) return;
      try {
        await send(value).catch((error) => {
          // The connection broke: the server may have done it, or know nothing of it. To say it twice does no harm.
          if (error instanceof RequestFailure && error.code === 'ERR_NETWORK') return send(value);
          throw error;
        });
        held.known = value;
        held.isKnown = true;
      } catch (error) {
        // A server that refused has what it had before. One that did not answer may have either.
        held.isKnown = error instanceof RequestFailure && Number(error.response?.status) < 500;
        throw error;
      }
    });
    if (held.isLatest(turn)) void held.letGo(turn);
  } catch (error) {
    if (error instanceof SessionEnded || !held.isLatest(turn)) return;
    const reverted = held.set(held.known);
    if (held.isKnown) void held.letGo(reverted);
    else held.end();
    throw error;
  }
}

/** Shows what the server has just accepted, and keeps it against answers that were asked for earlier. */
export function keepShown<Value>(store: Store<RootState>, shown: Shown<Value>, value: Value): void {
  const held = hold(store, shown);
  held.known = value;
  held.isKnown = true;
  void held.letGo(held.set(value));
}

/** Gives `choose` for a tap: a refusal is logged and told to the rider, in these words or in the server's own. */
export function useChoose() {
  const store = useAppStore();
  return async <Value>(choice: Choice<Value>, value: Value, sorry?: string): Promise<void> => {
    try {
      await choose(store, choice, value);
    } catch (error) {
      logger.error(error);
      store.dispatch(notificationBar.addError(sorry ?? error));
    }
  };
}

/** What is held at the moment, by subject: seldom more than one or two things. */
const allHeld = new WeakMap<Store<RootState>, Map<string, Held<unknown>>>();

function hold<Value>(store: Store<RootState>, shown: Shown<Value>): Held<Value> {
  const ofStore = allHeld.get(store) ?? new Map<string, Held<unknown>>();
  allHeld.set(store, ofStore);
  const present = ofStore.get(shown.subject) as Held<Value> | undefined;
  if (present?.isRidersOwn()) return present;
  present?.end();
  const held = new Held(store, shown, () => ofStore.delete(shown.subject));
  ofStore.set(shown.subject, held as Held<unknown>);
  return held;
}

/** Looks after one value, from the rider's first tap until no answer can be older than the last one. */
class Held<Value> {
  /** What the server has, as far as can be told: at first what the store has, which may be old. */
  known: Value;
  /** Whether the server has said so since. */
  isKnown = false;
  private wanted: Value;
  private turn = 0;
  private isShowing = false;
  private readonly rider = currentRider();
  private readonly unsubscribe: () => void;

  constructor(
    private readonly store: Store<RootState>,
    private readonly shown: Shown<Value>,
    private readonly onEnd: () => void,
  ) {
    this.known = shown.read(store.getState());
    this.wanted = this.known;
    this.unsubscribe = store.subscribe(() => this.keep());
  }

  set(value: Value): number {
    this.wanted = value;
    this.keep();
    this.turn += 1;
    return this.turn;
  }

  isLatest(turn: number): boolean {
    return this.turn === turn && this.isRidersOwn();
  }

  /** The next rider's store must not learn what the last one chose. */
  isRidersOwn(): boolean {
    return this.rider === currentRider();
  }

  async letGo(turn: number): Promise<void> {
    await answersUnderWay();
    if (this.turn === turn) this.end();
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
