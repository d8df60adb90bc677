import { View } from 'react-native';
import { AccountTypeKeys } from '@/model/community';
import { pictureLabel } from '@/shared/components/pictureLabel';
import { PathIcon } from '@/shared/icons/PathIcon';
import { useAccountType } from './accountTypes';

const SIZE = 16;

/** The SVG paths of the badges. */
export const Badges: Readonly<Record<AccountTypeKeys, string>> = {
  [AccountTypeKeys.ADMIN]:
    'M10,17L6,13L7.41,11.59L10,14.17L16.59,7.58L18,9M12,1L3,5V11C3,16.55 6.84,21.74 12,23C17.16,21.74 21,16.55 21,11V5L12,1Z',
  [AccountTypeKeys.COMMUNITY_CHAMPION]:
    'M12,17.27L18.18,21L16.54,13.97L22,9.24L14.81,8.62L12,2L9.19,8.62L2,9.24L7.45,13.97L5.82,21L12,17.27Z',
  [AccountTypeKeys.BUSINESS]:
    'M10,2H14A2,2 0 0,1 16,4V6H20A2,2 0 0,1 22,8V19A2,2 0 0,1 20,21H4C2.89,21 2,20.1 2,19V8C2,6.89 2.89,6 4,6H8V4C8,2.89 8.89,2 10,2M14,6V4H10V6H14Z',
  [AccountTypeKeys.INFLUENCER]:
    'M12,8H4A2,2 0 0,0 2,10V14A2,2 0 0,0 4,16H5V20A1,1 0 0,0 6,21H8A1,1 0 0,0 9,20V16H12L17,20V4L12,8M21.5,12C21.5,13.71 20.54,15.26 19,16V8C20.53,8.75 21.5,10.3 21.5,12Z',
};

/** The badge of a rider's highest account type. Most riders have none. */
export function UserBadge({ items }: { items?: readonly AccountTypeKeys[] }) {
  const type = useAccountType(items);
  if (!type) return null;
  return (
    <View {...pictureLabel(type.title)}>
      <PathIcon path={Badges[type.key]} size={SIZE} color={type.badge.color} />
    </View>
  );
}
