import type { State } from './state';
import { Table } from './table';

/** Who may sign in as which rider. */
export interface Account {
  readonly email: string;
  /** Salt and scrypt hash; none for riders who sign in elsewhere. */
  readonly password?: string;
  readonly idp: 'email' | 'facebook' | 'apple';
  /** The rider's id with Facebook or Apple. */
  readonly subject?: string;
}

/** A command that was carried out, kept so that a repeated one is not carried out again. */
export interface Receipt {
  readonly rider: string;
  readonly type: string;
  readonly answer: unknown;
}

/** Every table of the services; a feature that needs one more adds its line here. */
export function openTables(state: State) {
  const table = <T extends object>(name: string) => state.add(name, (note) => new Table<T>(note));
  return {
    /** By the rider's profile id. */
    accounts: table<Account>('accounts'),
    /** By the command's envelope id. */
    receipts: table<Receipt>('receipts'),
  };
}

export type Tables = ReturnType<typeof openTables>;
