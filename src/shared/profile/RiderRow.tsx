import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SignedInRoutes } from '@/model/routes';
import { UserAvatar } from '@/shared/components/avatars';
import { Touchable } from '@/shared/components/Touchable';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';

interface RiderRowProps {
  profileId: string;
  /** The address of the rider's picture, used until the store has a newer one. */
  picture?: string;
  /** Opens the profile by default. */
  onPress?: () => void;
  /** Shown at the row's right end. */
  action?: ReactNode;
  /** The content beside the picture. */
  children: ReactNode;
}

/** The layout that all rows of riders share. */
export function RiderRow({ profileId, picture, onPress, action, children }: RiderRowProps) {
  const navigation = useNavigation();
  const openProfile = () => navigation.navigate(SignedInRoutes.Profile, { profileId });
  return (
    <Row>
      <ProfileButton accessibilityRole="button" onPress={onPress ?? openProfile}>
        <UserAvatar profileId={profileId} source={{ uri: picture }} />
        <Texts>{children}</Texts>
      </ProfileButton>
      {action}
    </Row>
  );
}

const Row = styled(View)((theme) => ({
  flexDirection: 'row',
  alignItems: 'center',
  marginHorizontal: spacing(2),
  borderBottomWidth: StyleSheet.hairlineWidth,
  borderColor: theme.border,
}));
const ProfileButton = styled(Touchable)({
  flex: 1,
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(1),
  paddingVertical: spacing(2),
});
const Texts = styled(View)({ flex: 1 });
