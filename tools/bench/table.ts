export interface Row {
  readonly what: string;
  readonly brumo: string;
  /** What the figure is held against, and what that came to. */
  readonly against: string;
  readonly aim: string;
}

const HEADINGS: Row = { what: 'What', brumo: 'Brumo', against: 'Against', aim: 'Aim' };

export function printTable(rows: readonly Row[]): void {
  const lines = [HEADINGS, ...rows].map(({ what, brumo, against, aim }) => [what, brumo, against, aim]);
  const widths = [0, 1, 2, 3].map((column) => Math.max(...lines.map((line) => line[column]?.length ?? 0)));
  for (const line of lines)
    console.log(line.map((cell, column) => cell.padEnd(widths[column] ?? 0)).join('  '));
}

export function median(values: readonly number[]): number {
  const sorted = [...values].sort((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)] ?? Number.NaN;
}
