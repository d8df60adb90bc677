import { View } from 'react-native';
import type { AccountTypeKeys } from '@/model/community';
import { Avatar } from '@/shared/components/Avatar';
import { Touchable } from '@/shared/components/Touchable';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { useAccountType } from './accountTypes';
import { UserBadge } from './UserBadge';

const PROFILE_AVATAR_SIZE = 144;
const RING_WIDTH = 4;

interface ProfileAvatarProps {
  source: { readonly uri?: string };
  accountTypes?: readonly AccountTypeKeys[];
  /** What a tap does, for screen readers. */
  label?: string;
  onPress?: () => void;
}

/** The picture on a rider's profile page, with a ring in the colour of their account type and its badge. */
export function ProfileAvatar({ source, accountTypes, label, onPress }: ProfileAvatarProps) {
  const { background } = useTheme();
  const type = useAccountType(accountTypes);
  const picture = (
    <>
      <Avatar
        source={source}
        accountTypes={accountTypes}
        style={[avatarStyle, { borderColor: type?.badge.color ?? background }]}
      />
      {type && (
        <Badge>
          <UserBadge items={accountTypes} />
        </Badge>
      )}
    </>
  );
  if (!onPress) return <View>{picture}</View>;
  return (
    <Touchable accessibilityRole="button" accessibilityLabel={label} onPress={onPress}>
      {picture}
    </Touchable>
  );
}

const avatarStyle = {
  width: PROFILE_AVATAR_SIZE,
  height: PROFILE_AVATAR_SIZE,
  borderRadius: PROFILE_AVATAR_SIZE / 2,
  borderWidth: RING_WIDTH,
};
const Badge = styled(View)((theme) => ({
  position: 'absolute',
  right: 8,
  bottom: 8,
  padding: 6,
  borderRadius: 14,
  backgroundColor: theme.deepBackground,
}));
