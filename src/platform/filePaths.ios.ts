import { Paths } from 'expo-file-system';
import type * as FilePaths from './filePaths';

/** iOS renames the application's folder with each update, but keeps the files in it. */
export const updateFilePaths: typeof FilePaths.updateFilePaths = (stored) =>
  stored.replace(/"file:\/\/[^"]*\/Library\/Caches\//g, () => `"${Paths.cache.uri}`);
