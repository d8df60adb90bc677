/** One measurement: milliseconds, bytes, rows. */
type Figures<Name extends string> = Readonly<Record<Name, number>>;

/**
 * Measures all rivals alternately, so that a busy moment of the machine meets each of them, and returns the median of
 * each figure. Runs in Node and in pages.
 */
export async function inTurns<Rival extends string, Name extends string>(
  turns: number,
  rivals: Readonly<Record<Rival, () => Figures<Name> | Promise<Figures<Name>>>>,
): Promise<Record<Rival, Record<Name, number>>> {
  const names = Object.keys(rivals) as Rival[];
  const seen = new Map(names.map((rival) => [rival, [] as Figures<Name>[]]));
  for (let turn = 0; turn < turns; turn += 1)
    for (const rival of names) seen.get(rival)?.push(await rivals[rival]());
  return Object.fromEntries([...seen].map(([rival, all]) => [rival, medians(all)])) as Record<
    Rival,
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
