import { Paths } from 'expo-file-system';
import type * as MovedFiles from './movedFiles';

/** With each update of the application iOS gives its folder another name, and leaves in it what was there. */
export const findMovedFiles: typeof MovedFiles.findMovedFiles = (stored) =>
  stored.replace(/"file:\/\/[^"]*\/Library\/Caches\//g, () => `"${Paths.cache.uri}`);
