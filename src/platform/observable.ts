import { createListeners } from './listeners';

/**
 * A value outside of React that components follow: `useSyncExternalStore(observable.subscribe, observable.get)`.
 * Objects and arrays have to be replaced, not changed.
 */
export function createObservable<Value>(initial: Value) {
  let value = initial;
  const { subscribe, notify } = createListeners();
  return {
    get: (): Value => value,

    set(next: Value): void {
      if (next === value) return;
      value = next;
      notify();
    },

    /** Calls the listener after each change. Returns the unsubscribe function. */
    subscribe,
  };
}
