import type { LocalMedia } from '@/model/records';
import { fileExists } from '@/platform/temporaryFiles';

/** Returns the files that still exist. The system may delete picked files, and in browsers a reload loses them. */
export async function findPickedFiles(files: readonly LocalMedia[]): Promise<readonly LocalMedia[]> {
  return (await Promise.all(files.map(async (file) => ((await fileExists(file.path)) ? [file] : [])))).flat();
}
