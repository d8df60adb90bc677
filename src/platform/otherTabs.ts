/** Called when another tab of the browser writes this entry of the shared storage. Phones have no tabs. */
export const onStoredByOtherTab =
  (_name: string, _listener: () => void): (() => void) =>
  () => {};

/** Reloads the page. */
export function reloadTab(): void {}

/**
 * Makes this tab the only one that does a task, such as recording a ride. `onLost` is called when another tab
 * takes the task over.
 */
export async function takeOver(_task: string, _onLost: () => void): Promise<void> {}
