/*
 * Holds the priority and badge colour of each account type and picks the type that counts most
 * among those a rider has.
 */
import { AccountTypeKeys } from './community';

export interface AccountType {
  readonly key: AccountTypeKeys;
  /** The badge with the highest priority is shown beside a name. */
  readonly priority: number;
  readonly badge: { readonly color: string };
}

const records: Readonly<Record<AccountTypeKeys, AccountType>> = {
  [AccountTypeKeys.ADMIN]: { key: AccountTypeKeys.ADMIN, priority: 40, badge: { color: '#E4572E' } },
  [AccountTypeKeys.COMMUNITY_CHAMPION]: {
    key: AccountTypeKeys.COMMUNITY_CHAMPION,
    priority: 30,
    badge: { color: '#C98A1B' },
  },
  [AccountTypeKeys.BUSINESS]: { key: AccountTypeKeys.BUSINESS, priority: 20, badge: { color: '#2F7FB8' } },
  [AccountTypeKeys.INFLUENCER]: {
    key: AccountTypeKeys.INFLUENCER,
    priority: 10,
    badge: { color: '#8A5FBF' },
  },
};

/** The records of the account types. Unknown keys are ignored. */
export const AccountTypes = {
  // Keeps the order of the keys, and their duplicates.
  populate: (keys: readonly AccountTypeKeys[]): AccountType[] =>
    keys.flatMap((key) => (Object.hasOwn(records, key) ? [records[key]] : [])),
  // For Influencer (10), Admin (40) and Business (20), Admin replaces Influencer and then stays.
  // An empty list, or one with unknown keys only, gives undefined.
  top: (keys: readonly AccountTypeKeys[]): AccountType | undefined =>
    AccountTypes.populate(keys).reduce<AccountType | undefined>(
      (top, type) => (top && top.priority >= type.priority ? top : type),
      undefined,
    ),
};
