interface KeepaliveOption {
  readonly keepalive?: boolean;
}

/**
 * Options for a request that must not be lost when the page closes. Phones need none: the system gives the
 * application time to finish.
 */
export const keepaliveOption = (_body: object): KeepaliveOption => ({});
