/** Functions over lists of ids. A missing list counts as empty. */
type Keys = readonly string[] | null | undefined;

/** The ids of both lists, without duplicates. */
export const concat = (a: Keys, b: Keys): string[] => [...new Set([...(a ?? []), ...(b ?? [])])];

/** The ids of `a` that are not in `b`. */
export function unique(a: Keys, b: Keys): string[] {
  const others = new Set(b);
  return (a ?? []).filter((id) => !others.has(id));
}

/** The ids of `a`, then the rest of `b`: what is in both moves to the front. */
export const prepend = (a: Keys, b: Keys): string[] => concat(a, b);
