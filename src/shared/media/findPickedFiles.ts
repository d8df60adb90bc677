import type { LocalMedia } from '@/model/records';
import { fileExists } from '@/platform/temporaryFiles';

/** Those that can still be read. Picked files are the system's to clear away, and a browser's end with the page. */
export async function findPickedFiles(files: readonly LocalMedia[]): Promise<readonly LocalMedia[]> {
  return (await Promise.all(files.map(async (file) => ((await fileExists(file.path)) ? [file] : [])))).flat();
}
