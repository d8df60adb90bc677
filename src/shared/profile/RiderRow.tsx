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
  /** The address of their picture, for as long as the store has no newer one. */
  picture?: string;
  /** Opens the profile, unless it is given. */
  onPress?: () => void;
  /** Stands at the row's right end. */
  action?: ReactNode;
  /** What is said of them, beside the picture. */
  children: ReactNode;
}

/** What all rows of riders look like. */
export function RiderRow({ profileId, picture, onPress, action, children }: RiderRowProps) {
  const navigation = useNavigation();
  const openProfile = () => navigation.navigate(SignedInRoutes.Profile, { profileId });
  return (
    <Row>
      <Who accessibilityRole="button" onPress={onPress ?? openProfile}>
        <UserAvatar profileId={profileId} source={{ uri: picture }} />
        <Texts>{children}</Texts>
      </Who>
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
const Who = styled(Touchable)({
  flex: 1,
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(2),
  paddingVertical: spacing(1.5),
});
const Texts = styled(View)({ flex: 1 });
