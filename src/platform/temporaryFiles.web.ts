import type * as TemporaryFiles from './temporaryFiles';

/** A browser's files end with the page. */
export const deleteOldPickedFiles: typeof TemporaryFiles.deleteOldPickedFiles = () => {};

export const fileExists: typeof TemporaryFiles.fileExists = (path) =>
  fetch(path).then(
    ({ ok }) => ok,
    () => false,
  );
