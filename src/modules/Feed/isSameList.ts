type Ids = readonly string[] | undefined;

/** For lists of ids that are made anew each time. */
export const isSameList = (a: Ids, b: Ids): boolean =>
  a === b || (a?.length === b?.length && Boolean(a?.every((id, index) => id === b?.[index])));
