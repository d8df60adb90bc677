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

/** The code of a failure for want of a connection: the HTTP client's word for it. */
export const NO_CONNECTION = 'ERR_NETWORK';
