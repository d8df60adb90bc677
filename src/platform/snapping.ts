/** Props that make a horizontal list snap to the start of an item. `length` is an item's width. */
export const snapping = (length: number) => ({ snapToInterval: length, decelerationRate: 'fast' as const });
