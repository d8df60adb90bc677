/**
 * A failure that callers recognise by its code, such as a refusal by the rider. Other errors are unexpected.
 */
export class PlatformFailure<Code extends string = string> extends Error {
  constructor(
    readonly code: Code,
    message: string,
  ) {
    super(message);
    this.name = 'PlatformFailure';
  }
}

/** Codes of failed requests: no connection, no response in time, cancelled by the caller. */
export const NO_CONNECTION = 'ERR_NETWORK';
export const TIMED_OUT = 'ECONNABORTED';
export const CANCELED = 'ERR_CANCELED';
