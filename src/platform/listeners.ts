type Listener<Values extends readonly unknown[]> = (...values: Values) => void;

/** The callbacks that are subscribed to something, such as a tap on a notification. */
export function createListeners<Values extends readonly unknown[] = []>() {
  const listeners = new Set<Listener<Values>>();
  return {
    /** Returns the unsubscribe function. */
    subscribe(listener: Listener<Values>): () => void {
      // A function of its own, so that two components can subscribe the same listener, and each unsubscribes its own.
      const own: Listener<Values> = (...values) => listener(...values);
      listeners.add(own);
      return () => void listeners.delete(own);
    },

    notify(...values: Values): void {
      // Listeners may subscribe and unsubscribe meanwhile: new ones wait for the next time, removed ones aren't called.
      for (const listener of [...listeners]) if (listeners.has(listener)) listener(...values);
    },
  };
}
