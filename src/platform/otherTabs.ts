/** Tells when another tab of the browser writes an entry of the store that they share. On phones there are no tabs. */
export const onStoredElsewhere =
  (_name: string, _listener: () => void): (() => void) =>
  () => {};

/** Begins anew with what is stored. */
export function reloadTab(): void {}
