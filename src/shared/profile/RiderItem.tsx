import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ProfileSummary, RidingStyle } from '@/model/records';
import { SignedInRoutes } from '@/model/routes';
import { RiderAvatar } from '@/shared/components/avatars';
import { Touchable } from '@/shared/components/Touchable';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { RiderFacts } from './RiderFacts';
import { RiderName } from './RiderName';
import { RidersFollowButton } from './RidersFollowButton';

/** A rider in a list. */
export interface RiderSummary extends Omit<ProfileSummary, 'avatarUrl'> {
  readonly profilePhotoUrl?: string;
  readonly ridingStyles?: readonly (RidingStyle | string)[];
}

interface RiderItemProps {
  rider: RiderSummary;
  /** Opens the profile, unless it is given. */
  onPress?: () => void;
  /** What stands at the row's right end. */
  action?: ReactNode;
}

/** Who a rider is, in a row. */
export function RiderItem({ rider, onPress, action }: RiderItemProps) {
  const navigation = useNavigation();
  const openProfile = () => navigation.navigate(SignedInRoutes.Profile, { profileId: rider._id });
  return (
    <Row>
      <Who accessibilityRole="button" onPress={onPress ?? openProfile}>
        <RiderAvatar profile={rider} />
        <Texts>
          <RiderName rider={rider} />
          <RiderFacts rider={rider} />
        </Texts>
      </Who>
      {action}
    </Row>
  );
}

interface RiderItemFollowProps extends Omit<RiderItemProps, 'action'> {
  disableFollowBtn?: boolean;
  onFollow?: (tap: { isFollowing: boolean; profileId: string }) => void;
}

/** The same with a button to follow the rider. */
export const RiderItemFollow = ({ disableFollowBtn, onFollow, ...item }: RiderItemFollowProps) => (
  <RiderItem
    {...item}
    action={
      disableFollowBtn ? undefined : (
        <RidersFollowButton profileId={item.rider._id} username={item.rider.username} onFollow={onFollow} />
      )
    }
  />
);

const Row = styled(View)((theme) => ({
  flexDirection: 'row',
  alignItems: 'center',
  marginHorizontal: spacing(2),
  borderBottomWidth: StyleSheet.hairlineWidth,
  borderColor: theme.border,
}));
const Who = styled(Touchable)({
  flex: 1,
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(2),
  paddingVertical: spacing(1.5),
});
const Texts = styled(View)({ flex: 1 });
