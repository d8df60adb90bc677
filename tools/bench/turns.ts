/** One measurement: milliseconds, bytes, rows. */
type Figures<Name extends string> = Readonly<Record<Name, number>>;

/**
 * Measures all candidates alternately, so that a busy moment of the machine affects each of them, and returns the
 * median of each figure. Runs in Node and in pages.
 */
export async function inTurns<Candidate extends string, Name extends string>(
  turns: number,
  candidates: Readonly<Record<Candidate, () => Figures<Name> | Promise<Figures<Name>>>>,
): Promise<Record<Candidate, Record<Name, number>>> {
  const names = Object.keys(candidates) as Candidate[];
  const results = new Map(names.map((candidate) => [candidate, [] as Figures<Name>[]]));
  for (let turn = 0; turn < turns; turn += 1)
    for (const candidate of names) results.get(candidate)?.push(await candidates[candidate]());
  return Object.fromEntries([...results].map(([candidate, all]) => [candidate, medians(all)])) as Record<
    Candidate,
    Record<Name, number>
  >;
}

const medians = <Name extends string>(all: readonly Figures<Name>[]) =>
  Object.fromEntries(
    Object.keys(all[0] ?? {}).map((name) => [name, median(all.map((figures) => figures[name as Name]))]),
  );

export function median(values: readonly number[]): number {
  const sorted = [...values].sort((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)] ?? Number.NaN;
}
