import { type StyleProp, type TextStyle, View } from 'react-native';
import type { ProfileSummary } from '@/model/records';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Title4 } from '@/shared/typography';
import { useAccountUsernameStyle } from './accountTypes';
import { UserBadge } from './UserBadge';

interface RiderNameProps {
  rider: Pick<ProfileSummary, 'username' | 'accountTypes'>;
  style?: StyleProp<TextStyle>;
}

/** A rider's name on one line, with the badge. */
export const RiderName = ({ rider, style }: RiderNameProps) => (
  <Line>
    <Name numberOfLines={1} style={[style, useAccountUsernameStyle(rider.accountTypes)]}>
      {rider.username}
    </Name>
    <UserBadge items={rider.accountTypes} />
  </Line>
);

const Line = styled(View)({ flexDirection: 'row', alignItems: 'center', gap: spacing(1) });
const Name = styled(Title4)({ flexShrink: 1 });
