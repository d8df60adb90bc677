import { keyValueStore } from '@/platform/keyValueStore';
import { logger } from './logger';

/** Returns `null` when nothing is stored, or when it can't be read. */
export async function get(key: string): Promise<unknown> {
  try {
    const text = await keyValueStore.get(key);
    return text ? JSON.parse(text) : null;
  } catch (error) {
    logger.error(error);
    return null;
  }
}

/** Never rejects: a value that can't be stored is missing after the next start. */
export async function persist(key: string, value: unknown): Promise<void> {
  try {
    await keyValueStore.set(key, JSON.stringify(value));
  } catch (error) {
    logger.error(error);
  }
}
