/** All that may be logged and reported of a failure. */
export interface CleanError extends Error {
  /** Of the server's answer. */
  readonly status?: number;
  /** Of the request, without its query. */
  readonly path?: string;
  /** What the server said was wrong. */
  readonly serverError?: string;
}

/** Causes of causes are seldom worth more, and some go in circles. */
const MAX_CAUSES = 3;

/**
 * The failure of a request carries that request, with passwords, tokens and keys in its body, its headers and its
 * address. This takes from a failure, or whatever else was thrown, only what is safe to show to others.
 */
export function cleanError(failure: unknown, causes = 0): CleanError {
  const { name, message, stack, cause, path, config, response } = asRecord(failure);
  const { status, data } = asRecord(response);
  const address = path ?? asRecord(config).url;
  const serverError = asRecord(data).error;

  const cleaned = new Error(withoutQueries(typeof message === 'string' ? message : describe(failure)));
  if (typeof name === 'string') cleaned.name = name;
  if (typeof stack === 'string') cleaned.stack = `${cleaned.name}: ${cleaned.message}${callsOf(stack)}`;
  return Object.assign(
    cleaned,
    typeof status === 'number' && { status },
    typeof address === 'string' && { path: pathOf(address) },
    typeof serverError === 'string' && { serverError: withoutQueries(serverError) },
    cause != null && causes < MAX_CAUSES && { cause: cleanError(cause, causes + 1) },
  );
}

function describe(failure: unknown): string {
  if (typeof failure !== 'object' || failure === null) return String(failure);
  return `{${Object.keys(failure).join(', ')}}`;
}

/** Addresses stay, but their queries hold keys and signatures. */
const withoutQueries = (text: string) =>
  text.replace(/[^\s"<>]+/g, (word) => (word.includes('/') ? word.replace(/[?#].*/, '') : word));

/** Without the host, without the query, and without the positions that maps are asked about: they tell where a rider is. */
export const pathOf = (address: string): string =>
  address
    .replace(/^[a-z]+:\/\/[^/?#]*/i, '')
    .replace(/[?#].*/s, '')
    .replace(/-?\d+\.\d+,-?\d+\.\d+[^/]*/g, 'positions');

/** Without the message, which a stack repeats. */
const callsOf = (stack: string) => /\n\s+at .*/s.exec(stack)?.[0] ?? '';

const asRecord = (value: unknown): Readonly<Record<string, unknown>> =>
  typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : {};
