import type * as TemporaryFiles from './temporaryFiles';

/** Browsers drop picked files when the page closes. */
export const deleteOldPickedFiles: typeof TemporaryFiles.deleteOldPickedFiles = () => {};

export const listPickedFiles: typeof TemporaryFiles.listPickedFiles = () => [];

export const fileExists: typeof TemporaryFiles.fileExists = (path) =>
  fetch(path).then(
    ({ ok }) => ok,
    () => false,
  );
