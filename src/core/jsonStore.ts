import { keyValueStore } from '@/platform/keyValueStore';
import { logger } from './logger';

/** `null` also when what is kept there cannot be read. */
export async function get(key: string): Promise<unknown> {
  try {
    const text = await keyValueStore.get(key);
    return text ? JSON.parse(text) : null;
  } catch (error) {
    logger.error(error);
    return null;
  }
}

/** Never rejects: what cannot be kept is gone with the application's run. */
export async function persist(key: string, value: unknown): Promise<void> {
  try {
    await keyValueStore.set(key, JSON.stringify(value));
  } catch (error) {
    logger.error(error);
  }
}
