import type { State } from '../core/state';
import { Table } from '../core/table';

/** Remote Config: values by key, which override the application's defaults. */
export function openRemoteConfig(state: State) {
  const values = state.add('remoteConfig', (change) => new Table<{ readonly text: string }>(change));
  return {
    values: (): Readonly<Record<string, string>> =>
      Object.fromEntries([...values.entries()].map(([key, { text }]) => [key, text])),

    /** `null` restores the application's default. */
    setRemoteValue(key: string, text: string | null): void {
      if (text === null) values.delete(key);
      else values.put(key, { text });
    },
  };
}
