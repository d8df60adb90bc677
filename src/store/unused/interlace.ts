/**
 * Inserts the ids of the shorter list into the longer one, before every third id at most. Ids that do not fit are
 * left out.
 */
export function interlace(
  a: readonly string[] | null | undefined,
  b: readonly string[] | null | undefined,
): string[] {
  const [first, second] = [a ?? [], b ?? []];
  const [short, long] = first.length <= second.length ? [first, second] : [second, first];
  const step = Math.min(3, Math.floor(long.length / short.length));
  return long.flatMap((id, index) => {
    const mixed = index % step === 0 ? short[index / step] : undefined;
    return mixed === undefined ? [id] : [mixed, id];
  });
}
