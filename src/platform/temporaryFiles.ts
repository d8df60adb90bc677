import { Directory, File, Paths } from 'expo-file-system';

/** The folders in which the image picker and the image editor leave their files. */
const PICKED = 'ImagePicker';
const FOLDERS = [PICKED, 'ImageManipulator'];

/** Old enough that the file is no longer needed for a retry, even if the rider tries again days later. */
const MAX_AGE_MS = 7 * 24 * 60 * 60 * 1000;

/** Deletes picked files that are so old that they were uploaded long ago. */
export function deleteOldPickedFiles(): void {
  const oldest = Date.now() - MAX_AGE_MS;
  for (const folder of FOLDERS.map((name) => new Directory(Paths.cache, name))) {
    if (!folder.exists) continue;
    for (const entry of folder.list())
      if (!(entry instanceof Directory) && (entry.modificationTime ?? oldest) < oldest) entry.delete();
  }
}

/** The paths of the files that the picker has left, without empty ones. */
export function listPickedFiles(): readonly string[] {
  const folder = new Directory(Paths.cache, PICKED);
  const entries = folder.exists ? folder.list() : [];
  return entries.flatMap((entry) => (entry instanceof File && entry.size > 0 ? [entry.uri] : []));
}

/** Whether a picked file still exists. The system may delete such files when it needs the space. */
export const fileExists = async (path: string): Promise<boolean> => new File(path).exists;
