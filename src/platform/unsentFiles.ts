import { File } from 'expo-file-system';

export interface UnsentFiles {
  /** Keeps these files across restarts, and drops all others. */
  keep(paths: readonly string[]): Promise<void>;
  /** The current path of a file that an earlier run has kept; undefined if it is gone. */
  find(path: string): Promise<string | undefined>;
}

/** Files in the outbox. On phones they are on disk anyway, until the system deletes them to free space. */
export const unsentFiles: UnsentFiles = {
  keep: async () => {},
  find: async (path) => (new File(path.startsWith('/') ? `file://${path}` : path).exists ? path : undefined),
};
