import type * as TemporaryFiles from './temporaryFiles';

/** A browser's files end with the page. */
export const clearOldPicks: typeof TemporaryFiles.clearOldPicks = () => {};

export const isStillThere: typeof TemporaryFiles.isStillThere = (path) =>
  fetch(path).then(
    ({ ok }) => ok,
    () => false,
  );
