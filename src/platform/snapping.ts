/** Inputs of a sideways list that comes to rest at the start of an item. `length` is that of each. */
export const snapping = (length: number) => ({ snapToInterval: length, decelerationRate: 'fast' as const });
