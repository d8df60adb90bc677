/** Tells when another tab of the browser writes an entry of the store that they share. On phones there are no tabs. */
export const onStoredElsewhere =
  (_name: string, _listener: () => void): (() => void) =>
  () => {};

/** Begins anew with what is stored. */
export function reloadTab(): void {}

/**
 * Makes this tab the one that does what only one may do at a time. `onLost` is called when another tab has taken over in
 * turn.
 */
export async function takeOver(_task: string, _onLost: () => void): Promise<void> {}
