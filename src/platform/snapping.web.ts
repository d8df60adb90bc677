/** Browsers snap to the items by themselves and need no width. */
export const snapping = (_length: number) => ({ pagingEnabled: true });
