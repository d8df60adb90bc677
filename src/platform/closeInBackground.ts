interface LiveConnection {
  close(): void;
  /** Opens it again. */
  open(): void;
}

/**
 * Closes a connection that only serves the screen while the application is in the background. Returns a function that
 * tells whether it is closed for that reason. Only iPhones need this: elsewhere, connections end or fall silent by
 * themselves.
 */
export const closeInBackground =
  (_connection: LiveConnection): (() => boolean) =>
  () =>
    false;
