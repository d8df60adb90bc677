import { Paths } from 'expo-file-system';
import type * as FilePaths from './filePaths';

/** With each update of the application iOS gives its folder another name, and leaves in it what was there. */
export const updateFilePaths: typeof FilePaths.updateFilePaths = (stored) =>
  stored.replace(/"file:\/\/[^"]*\/Library\/Caches\//g, () => `"${Paths.cache.uri}`);
