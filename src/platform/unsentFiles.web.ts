import { delay } from './delay';
import type { UnsentFiles } from './unsentFiles';

const FILES = 'files';

/**
 * Browsers drop picked files when the page closes, so they are copied to IndexedDB under their original URLs.
 */
export const unsentFiles: UnsentFiles = {
  async keep(paths) {
    try {
      await copy(paths);
    } catch (error) {
      // This also fails when the page is closing. Then its timers have stopped, so the caller never continues.
      await delay(100);
      throw error;
    }
  },

  async find(path) {
    const content: unknown = await inStore('readonly', (files) => files.get(path));
    return content instanceof Blob ? URL.createObjectURL(content) : undefined;
  },
};

async function copy(paths: readonly string[]): Promise<void> {
  const known = (await inStore('readonly', (files) => files.getAllKeys())).map(String);
  const missing = paths.filter((path) => !known.includes(path));
  // In parallel, since the page may close at any moment.
  const contents = await Promise.all(missing.map(async (path) => (await fetch(path)).blob()));
  await inStore('readwrite', (files) => {
    for (const path of known) if (!paths.includes(path)) files.delete(path);
    for (const [index, path] of missing.entries()) files.put(contents[index], path);
    return files.count();
  });
}

async function inStore<Result>(
  mode: IDBTransactionMode,
  work: (files: IDBObjectStore) => IDBRequest<Result>,
): Promise<Result> {
  const opening = indexedDB.open('unsent', 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore(FILES);
  const database = await resultOf(opening);
  try {
    return await resultOf(work(database.transaction(FILES, mode).objectStore(FILES)));
  } finally {
    database.close();
  }
}

const resultOf = <Result>(request: IDBRequest<Result>): Promise<Result> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
