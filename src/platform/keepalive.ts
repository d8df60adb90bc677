export interface KeepaliveOption {
  readonly keepalive?: boolean;
}

/** How a request is sent that has to get through although its page may be closing. Phones give an application time for that. */
export const keepaliveOption = (_body: object): KeepaliveOption => ({});
