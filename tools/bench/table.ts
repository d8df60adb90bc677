export interface Row {
  readonly what: string;
  readonly unit: string;
  readonly brumo: number;
  /** What the figure is compared with, and that one's figure from the same run. */
  readonly against?: readonly [name: string, figure: number];
  /** The target. "× 2" is twice the figure that it is compared with. */
  readonly aim: string;
}

export const printHeadings = (): void => printLine('What', 'Brumo', 'Against', 'Aim');

export function printRow({ what, unit, brumo, against, aim }: Row): void {
  const text = (figure: number) =>
    `${figure < 100 ? Number(figure.toPrecision(3)) : Math.round(figure)} ${unit}`;
  const [name, other = 0] = against ?? ['nothing'];
  const ratio = aim.startsWith('×') ? ` (× ${(brumo / other).toFixed(2)})` : '';
  printLine(what, text(brumo), against ? `${name} ${text(other)}${ratio}` : name, aim);
}

const printLine = (what: string, brumo: string, against: string, aim: string): void =>
  console.log(`${what.padEnd(62)}${brumo.padEnd(13)}${against.padEnd(46)}${aim}`);
