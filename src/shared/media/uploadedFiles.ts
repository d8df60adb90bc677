import { fileNameOf } from './galleryItems';

/** The local paths of the pictures uploaded since the application started, by file name. */
const paths = new Map<string, string>();

/** Call this before the upload: the server may publish the picture's address before the upload has ended here. */
export function rememberUploadedFile(key: string, path: string): void {
  paths.set(fileNameOf({ key }), path);
}

/** The local file of the picture at this address, if this device has uploaded it. */
export const findUploadedFile = (url: string): string | undefined =>
  paths.size > 0 ? paths.get(fileNameOf({ key: url.replace(/[?#].*/, '') })) : undefined;
