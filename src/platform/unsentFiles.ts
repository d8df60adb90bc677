import { File } from 'expo-file-system';

export interface UnsentFiles {
  /** Lets these files outlive the application's run, and no others. */
  keep(paths: readonly string[]): Promise<void>;
  /** Where a file can be read that an earlier run has kept; nothing when it is gone. */
  find(path: string): Promise<string | undefined>;
}

/** Picked files that are still to be sent. Phones have them on their disk anyway, until the system needs the room. */
export const unsentFiles: UnsentFiles = {
  keep: async () => {},
  find: async (path) => (new File(path.startsWith('/') ? `file://${path}` : path).exists ? path : undefined),
};
