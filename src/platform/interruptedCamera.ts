import { Platform } from 'react-native';
import { openJournal } from './journal';
import { listPickedFiles } from './temporaryFiles';

interface Note<Purpose> {
  readonly purpose: Purpose;
  /** The files that were there before. */
  readonly known: readonly string[];
}

/**
 * Android may end the application while the camera is open, since that needs much memory. The camera still stores
 * its picture, and this note tells what it is for.
 */
const notes = openJournal('camera');

/** Opens the camera, and keeps a note of its purpose until it has closed. */
export async function withCameraNote<Result>(purpose: unknown, openCamera: () => Promise<Result>) {
  if (Platform.OS !== 'android') return openCamera();
  await notes.add([{ purpose, known: listPickedFiles() } satisfies Note<unknown>]);
  try {
    return await openCamera();
  } finally {
    await notes.clear();
  }
}

/** Finds what the camera has stored after the application had ended, and its purpose. Finds it only once. */
export async function findInterruptedCamera<Purpose>(): Promise<
  { purpose: Purpose; path: string } | undefined
> {
  if (Platform.OS !== 'android') return undefined;
  const note = (await notes.read()).at(-1) as Note<Purpose> | undefined;
  if (!note) return undefined;
  await notes.clear();
  const path = listPickedFiles().find((file) => !note.known.includes(file));
  return path === undefined ? undefined : { purpose: note.purpose, path };
}
