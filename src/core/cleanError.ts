import { redactedPath, redactUrls } from '@/platform/redactUrls';

/** An error without private data, for logs and reports. */
interface CleanError extends Error {
  /** The status of the server's response. */
  readonly status?: number;
  /** The path of the request, as `redactedPath` reduces it. */
  readonly path?: string;
  /** The server's description of the error. */
  readonly serverError?: string;
}

/** Limits the chain of causes, which may be circular. */
const MAX_CAUSES = 3;

/**
 * Copies only what is safe to share from an error, or from whatever else was thrown. The error of a request may
 * contain passwords, tokens and keys in the request's body, headers and URL.
 */
export function cleanError(error: unknown, causes = 0): CleanError {
  const { name, message, stack, cause, path, config, response } = asRecord(error);
  const { status, data } = asRecord(response);
  const url = path ?? asRecord(config).url;
  const serverError = asRecord(data).error;

  const cleaned = new Error(redactUrls(typeof message === 'string' ? message : describe(error)));
  if (typeof name === 'string') cleaned.name = name;
  if (typeof stack === 'string') cleaned.stack = `${cleaned.name}: ${cleaned.message}${callsOf(stack)}`;
  return Object.assign(
    cleaned,
    typeof status === 'number' && { status },
    typeof url === 'string' && { path: redactedPath(url) },
    typeof serverError === 'string' && { serverError: redactUrls(serverError) },
    cause != null && causes < MAX_CAUSES && { cause: cleanError(cause, causes + 1) },
  );
}

function describe(error: unknown): string {
  if (typeof error !== 'object' || error === null) return String(error);
  return `{${Object.keys(error).join(', ')}}`;
}

/** The stack without the message that it begins with. */
const callsOf = (stack: string) => /\n\s+at .*/s.exec(stack)?.[0] ?? '';

const asRecord = (value: unknown): Readonly<Record<string, unknown>> =>
  typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : {};
