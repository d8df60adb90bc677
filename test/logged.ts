import { format } from 'node:util';

/**
 * A warning or an error on the console fails the test that runs, so that none gets lost among those of passing tests. A
 * test that stages one says so with `allowLogged`.
 */
for (const level of ['warn', 'error'] as const) {
  console[level] = function report(...message: unknown[]) {
    const text = format(...message);
    if (allowed.some((part) => text.includes(part))) return;
    const error = new Error(`Unexpected console.${level}: ${text}`);
    // It points to the code that reported it.
    Error.captureStackTrace(error, report);
    unexpected.push(error);
  };
}

const allowed: string[] = [];
const unexpected: Error[] = [];

/**
 * Takes the warnings and errors that contain one of these texts, until the next test begins. What is allowed before the
 * first test, as in `beforeAll`, is taken in the whole file.
 */
export function allowLogged(...texts: readonly string[]): void {
  allowed.push(...texts);
}

function failIfUnexpected() {
  const [first, ...others] = unexpected.splice(0);
  if (!first) return;
  for (const { message } of others) first.message += `\n${message}`;
  throw first;
}

let allowedInFile: number | undefined;
beforeEach(() => {
  allowedInFile ??= allowed.length;
  allowed.length = allowedInFile;
});
afterEach(failIfUnexpected);
afterAll(() => {
  failIfUnexpected();
  // Requests that are still running after the last test fail, since the services are gone.
  for (const level of ['log', 'info', 'debug', 'warn', 'error'] as const) console[level] = () => {};
});
