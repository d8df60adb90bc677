import type { openJournal as openJournalOnPhone } from './journal';

const ENTRIES = 'entries';

/**
 * Stores the entries in IndexedDB under ascending keys. The database exists only while there are entries: its name may
 * say who has used this browser.
 */
export const openJournal: typeof openJournalOnPhone = (name) => {
  let database: Promise<IDBDatabase> | undefined;

  function open(): Promise<IDBDatabase> {
    database ??= openDatabase(name, () => {
      database = undefined;
    }).catch((error) => {
      database = undefined;
      throw error;
    });
    return database;
  }

  return {
    async read() {
      // Opening it would create it.
      if (!(await indexedDB.databases()).some((existing) => existing.name === name)) return [];
      const reading = (await open()).transaction(ENTRIES).objectStore(ENTRIES).getAll();
      return new Promise((resolve, reject) => {
        reading.onsuccess = () => resolve(reading.result);
        reading.onerror = () => reject(reading.error);
      });
    },
    add: async (entries) =>
      change(await open(), (store) => {
        for (const entry of entries) store.add(entry);
      }),
    async clear() {
      const closing = database;
      database = undefined;
      (await closing)?.close();
      await deleteDatabase(name);
    },
  };
};

function openDatabase(name: string, onClose: () => void): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const opening = indexedDB.open(name, 1);
    opening.onupgradeneeded = () => opening.result.createObjectStore(ENTRIES, { autoIncrement: true });
    opening.onsuccess = () => {
      const database = opening.result;
      database.onclose = onClose;
      // Another tab deletes the database, and has to wait until it is closed here.
      database.onversionchange = () => {
        database.close();
        onClose();
      };
      resolve(database);
    };
    opening.onerror = () => reject(opening.error);
  });
}

function deleteDatabase(name: string): Promise<void> {
  return new Promise((resolve, reject) => {
    const deletion = indexedDB.deleteDatabase(name);
    deletion.onsuccess = () => resolve();
    deletion.onerror = () => reject(deletion.error);
  });
}

function change(database: IDBDatabase, work: (store: IDBObjectStore) => void): Promise<void> {
  return new Promise((resolve, reject) => {
    const transaction = database.transaction(ENTRIES, 'readwrite');
    transaction.oncomplete = () => resolve();
    // Also called when the commit fails, for instance on a full disk.
    transaction.onabort = () => reject(transaction.error);
    work(transaction.objectStore(ENTRIES));
    transaction.commit();
  });
}
