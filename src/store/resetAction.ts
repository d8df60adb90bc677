/** Puts every slice back to its initial state, the notification bar aside: what it tells outlives a logout. */
export enum actionTypeKeys {
  RESET = 'root/RESET',
}

export const reset = () => ({ type: actionTypeKeys.RESET }) as const;
