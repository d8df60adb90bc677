import type { State } from '../core/state';
import { Table } from '../core/table';

/** Remote Config: texts by configuration key, over those that the application brings along. */
export function openRemoteConfig(state: State) {
  const values = state.add('remoteConfig', (note) => new Table<{ readonly text: string }>(note));
  return {
    values: (): Readonly<Record<string, string>> =>
      Object.fromEntries([...values.entries()].map(([key, { text }]) => [key, text])),

    /** `null` leaves the key to the application again. */
    setRemoteValue(key: string, text: string | null): void {
      if (text === null) values.delete(key);
      else values.put(key, { text });
    },
  };
}
