/**
 * Resets every slice to its initial state, except for the notification bar, whose text may be about the logout, and
 * the drafts, which stay for their rider.
 */
export enum actionTypeKeys {
  RESET = 'root/RESET',
}

export const reset = () => ({ type: actionTypeKeys.RESET }) as const;
