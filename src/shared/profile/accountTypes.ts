import type { ImageStyle, TextStyle } from 'react-native';
import { useConfig } from '@/core/config/ConfigProvider';
import { I18n } from '@/localization';
import { type AccountType, AccountTypes } from '@/model/accountTypes';
import type { AccountTypeKeys } from '@/model/community';

export interface TitledAccountType extends AccountType {
  readonly title: string;
}

/** Special styles of account types, in addition to their badge. At present no type has one. */
const specialStyles: Partial<
  Record<AccountTypeKeys, { readonly avatar?: ImageStyle; readonly username?: TextStyle }>
> = {};

/** Records that don't come from the store may contain null. */
type MaybeTypes = readonly AccountTypeKeys[] | null;

/** The visible ones among a rider's account types. */
export function useAccountTypes(accountTypes?: MaybeTypes): readonly AccountTypeKeys[] {
  const visible: readonly string[] = useConfig().VISIBLE_ACCOUNT_TYPES.split(',');
  return (accountTypes ?? []).filter((key) => visible.includes(key));
}

/** The account type shown beside a rider's name, or null. */
export function useAccountType(accountTypes?: MaybeTypes): TitledAccountType | null {
  const top = AccountTypes.top(useAccountTypes(accountTypes));
  return top ? withTitle(top) : null;
}

const withTitle = (type: AccountType): TitledAccountType => ({
  ...type,
  title: I18n.t(`client.components.badges.${type.key}.title`),
});

export const useAccountAvatarStyle = (accountTypes?: readonly AccountTypeKeys[]): ImageStyle =>
  useSpecialStyles(accountTypes)?.avatar ?? {};

export const useAccountUsernameStyle = (accountTypes?: readonly AccountTypeKeys[]): TextStyle =>
  useSpecialStyles(accountTypes)?.username ?? {};

function useSpecialStyles(accountTypes?: readonly AccountTypeKeys[]) {
  const type = useAccountType(accountTypes);
  return type ? specialStyles[type.key] : undefined;
}
