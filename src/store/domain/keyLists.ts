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

/**
 * Inserts the ids of the shorter list into the longer one, before every third id at most. Ids that do not fit are
 * left out.
 */
export function interlace(a: Keys, b: Keys): string[] {
  const [first, second] = [a ?? [], b ?? []];
  const [short, long] = first.length <= second.length ? [first, second] : [second, first];
  const step = Math.min(3, Math.floor(long.length / short.length));
  return long.flatMap((id, index) => {
    const mixed = index % step === 0 ? short[index / step] : undefined;
    return mixed === undefined ? [id] : [mixed, id];
  });
}
