/**
 * Puts every slice back to its initial state. What the notification bar tells outlives a logout, and so do drafts, which wait
 * for their rider.
 */
export enum actionTypeKeys {
  RESET = 'root/RESET',
}

export const reset = () => ({ type: actionTypeKeys.RESET }) as const;
