/** A failure that callers tell apart by its code, such as a refusal by the rider. All others are unexpected. */
export class PlatformFailure<Code extends string = string> extends Error {
  constructor(
    readonly code: Code,
    message: string,
  ) {
    super(message);
    this.name = 'PlatformFailure';
  }
}

/** The codes of failures for want of a connection, and of an answer, and of what the caller gave up. */
export const NO_CONNECTION = 'ERR_NETWORK';
export const TIMED_OUT = 'ECONNABORTED';
export const CANCELED = 'ERR_CANCELED';
