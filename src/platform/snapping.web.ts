/** Browsers see for themselves where items begin. */
export const snapping = (_length: number) => ({ pagingEnabled: true });
