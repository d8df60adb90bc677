import { nameOf } from './galleryItems';

/** Where the pictures lie on this device that it has sent in this run, by their names. */
const paths = new Map<string, string>();

/** Called before the file goes: the server may tell where everybody finds it before the upload has ended here. */
export function noteSentFile(key: string, path: string): void {
  paths.set(nameOf({ key }), path);
}

/** The device's own file of the picture that the server has at this address, if it was sent from here. */
export const findSentFile = (address: string): string | undefined =>
  paths.size > 0 ? paths.get(nameOf({ key: address.replace(/[?#].*/, '') })) : undefined;
