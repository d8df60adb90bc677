import { Directory, File, Paths } from 'expo-file-system';

/** Where the camera, the library and the image editor leave their files. */
const FOLDERS = ['ImagePicker', 'ImageManipulator'];

/** A picked file may still have to be sent: after a lost connection, or when the rider tries again the next day. */
const KEPT_MS = 7 * 24 * 60 * 60 * 1000;

/** Makes room on the device: what was picked long ago lies on the server by now. */
export function deleteOldPickedFiles(): void {
  const oldest = Date.now() - KEPT_MS;
  for (const folder of FOLDERS.map((name) => new Directory(Paths.cache, name))) {
    if (!folder.exists) continue;
    for (const entry of folder.list())
      if (!(entry instanceof Directory) && (entry.modificationTime ?? oldest) < oldest) entry.delete();
  }
}

/** Whether a picked file can still be read. Systems clear such files away when they need the room. */
export const fileExists = async (path: string): Promise<boolean> => new File(path).exists;
